/*
 * Decides which ways to get credits are visible and which of them can be pressed. `Started` sets
 * the visibility, and `OfferSavingToGuest` can later refresh the guest's tile on its own. Clicks
 * are only collected here; whoever calls `CreateClickListener` acts on them.
 */
#include "services/credits/SponsorPayChoicePanel.h"

#include "core/config/MobileConfigRepository.h"
#include "data/MediaProvider.h"
#include "data/images/ImageLoader.h"
#include "engine/data/Conversion.h"
#include "services/adverts/AdLogic.h"
#include "services/adverts/JexLevelPlayManager.h"
#include "services/credits/TapjoyManager.h"
#include "state/devices/SwingDeviceManager.h"
#include "state/player/PlayerRules.h"
#include "ui/ClickListener.h"

PANEL(CreateSponsorPayChoicePanel, SponsorPayChoicePanel, "SponsorPayChoicePanel", BaseWidth)

static constexpr const char* kSponsorImageBaseUrl = "assets/images/jex/freecredits/";

void SponsorPayChoiceEntry::Started() {
  // An image name of "videos" gives the path "assets/images/jex/freecredits/videos.png".
  ImageLoader::Load(this, MediaProvider::GetTabletMediaUrl(kSponsorImageBaseUrl + *imageName + ".png"), imageTexture);
}
// Uses the same key as the load, so that no picture is delivered to a destroyed tile.
void SponsorPayChoiceEntry::Destroyed() { ImageLoader::Remove(this); }

void SponsorPayChoicePanel::Started() {
  OfferSavingToGuest();
  buyCreditsButton->gameObject->SetActive(!SwingDeviceManager::IsDeviceMode());
  rewardVideosButton->gameObject->SetActive(JexLevelPlayManager::IsEnabled());
  surveyButton->gameObject->SetActive(AdLogic::IsInBrainSurveyEnabled());
  moreSurveyButton->gameObject->SetActive(AdLogic::IsRevUSurveyEnabled());
  // Applies the stored lock, so the buttons are right even if `SetLocked` was never called.
  SetLocked(isLocked);
  // Comes last, since the grid has to be laid out around the tiles hidden above.
  StartRoutine(RepositionGrid(grid));
}

Ref<ClickListener> SponsorPayChoicePanel::CreateClickListener() const {
  return ListenTo(rewardVideosButton, otherOffersButton, buyCreditsButton, bindAccountButton, surveyButton,
                  moreSurveyButton);
}

void SponsorPayChoicePanel::SetLocked(bool locked) {
  isLocked = locked;
  rewardVideosButton->SetEnabled(!isLocked && JexLevelPlayManager::IsEnabled());
  // Without a connected offer wall this button stays visible but disabled. The connection is
  // looked up only during this call.
  otherOffersButton->SetEnabled(!isLocked && TapjoyManager::IsInitialized());
}

void SponsorPayChoicePanel::OfferSavingToGuest() {
  const auto& giveAway = MobileConfigRepository::Vars().bindCreditGiveAway;
  bindAccountButton->gameObject->SetActive(PlayerLogic::UnBindedPlayer());
  bindAccountLabel->SetText(
      StringTable::GetFormattedString("SaveForCredits", ToText(giveAway ? giveAway->amount : 0, "N0")));
}
