#include "clubs/passes/CC_UsePassPanel.h"

#include "clubs/CCLogic.h"
#include "clubs/CountryClubData.h"
#include "core/strings/StringTable.h"
#include "core/text/DateTimeHelper.h"
#include "core/text/SteadyTime.h"
#include "data/MediaProvider.h"
#include "data/images/ImageLoader.h"
#include "shop/catalogue/PassItem.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/player/PlayerLogic.h"

PANEL(CreateCC_UsePassPanel, CC_UsePassPanel, "CC_UsePassPanel", BaseWidth)

using StringTable::GetString;

// Applies the choice at once, as the countdown may close the prompt.
void PassPreferences::Choose(Option option) {
  OptionsLogic::SetPassOption(option);
  ServerOptions::Note(before);
}

// The club still needs passes before it can start a turf war.
static bool IsCallToArms() {
  const TurfWarData* war = CCLogic::FindTurfWarData();
  return war && war->state == TurfWarData::TurfWarState::CallToArms && war->passesSpent < war->passesRequired &&
         !CCLogic::hasActiveClashAndTurfState();
}
static bool OffersSuperPass() { return GameLogic::IsBattle() && GameLogic::Game().isSuperPassAvailable; }

static std::string MessageFor(bool hasPass) {
  if (GameLogic::IsBattle()) return GetString(OffersSuperPass() ? "CCUsePass.clashSuper" : "CCUsePass.clash");
  if (GameLogic::IsInTurfWarGame()) return GetString(hasPass ? "turfwar.turfgame.usepass" : "turfwar.turfgame.buypass");
  if (IsCallToArms()) return GetString(hasPass ? "turfwar.calltoarms.usepass" : "turfwar.calltoarms.buypass");
  return GetString(hasPass ? "CCUsePass.use" : "CCUsePass.buy");
}

void CC_UsePassPanel::Init(const CountryClubData& club) {
  countryClubNameLabel->SetText(club.name);
  ImageLoader::Load(this, MediaProvider::GetCountryClubLogoUrl(club.logoImageUrl, club.isCustomLogoImage),
                    countryClubTexture);
  ShowContest();

  const Player& player = *PlayerLogic::CurrentPlayer();
  const bool hasPass = player.passCount > 0;
  messageLabel->SetText(MessageFor(hasPass));
  if (GameLogic::IsBattle()) quitButtonLabel->SetText(GetString("Quit"));
  usePassButton->gameObject->SetActive(hasPass);
  passCountLabel->SetText(ToText(player.passCount));
  buyPassButton->gameObject->SetActive(!hasPass);
  passPrice->SetText(ToText(ZazUrazLogic::GetPassPrice(), "N0"));
  useSuperPassButton->gameObject->SetActive(OffersSuperPass());
  useSuperPassButton->SetEnabled(player.superPassCount > 0);
  superPassCountLabel->SetText(ToText(player.superPassCount));
  preferences->gameObject->SetActive(!GameLogic::IsBattle());  // The preferences would also apply to all other games.
}

void CC_UsePassPanel::ShowContest() {
  const bool isBattle = GameLogic::IsBattle(), isTurfWar = !isBattle && GameLogic::IsInTurfWarGame();
  clashBannerParent->SetActive(isBattle);
  turfWarReadyReadyParent->SetActive(isTurfWar);
  callToArmsParent->SetActive(!isBattle && !isTurfWar && IsCallToArms());
  const TurfWarData* war = isTurfWar ? CCLogic::FindTurfWarData() : nullptr;
  DateTime end;
  const bool hasEnd = war && ReadText(war->turfWarEndDate, end);
  turfWarEventTimerParent->SetActive(hasEnd);
  if (hasEnd) turfWarEventTimerLabel->InitAndStartTimer(end);
}

void CC_UsePassPanel::ShowTimer(double seconds) {
  closesAt = SteadyNow() + TimeSpan::FromSeconds(seconds);
  timerObject->SetActive(true);
}
void CC_UsePassPanel::Update() {
  if (closesAt) timerLabel->SetText(DateTimeHelper::MinutesAndSeconds(*closesAt - SteadyNow()));
}

Ref<ClickListener> CC_UsePassPanel::CreateClickListener() const {
  return ListenTo(noThanksButton, usePassButton, buyPassButton, useSuperPassButton);
}
