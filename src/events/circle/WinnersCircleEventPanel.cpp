/*
 * Fills the event screen from the current event. Init() sets buttons and labels through
 * RefreshPanel() and then gives each chest entry its target, while the map and the course name are
 * set by separate calls once they are known. Pictures are found by name in the event's own bundle,
 * and a widget keeps what it has if the event or bundle is missing. The panel does not react to
 * presses itself: CreateClicklistener() hands the buttons to the caller.
 */
#include "events/circle/WinnersCircleEventPanel.h"

#include "core/logging/DebugUtils.h"
#include "core/strings/EnumConverter.h"
#include "core/strings/StringTable.h"
#include "data/BundleLoader.h"
#include "data/MediaProvider.h"
#include "data/images/ImageLoader.h"
#include "engine/data/Conversion.h"
#include "engine/data/Format.h"
#include "engine/draw/Texture.h"
#include "events/circle/WinnersCircleLogic.h"
#include "play/texts/PanelLogicPlay.h"
#include "play/world/HoleDef.h"
#include "state/player/PlayerLogic.h"
#include "ui/ClickListener.h"
#include "ui/tweens/PlayTweenHelper.h"

PANEL(CreateWinnersCircleEventPanel, WinnersCircleEventPanel, "WinnersCircle/WinnersCircleEventPanel", BaseWidth)

void WinnersCircleTextures::Show(TextureWidget* widget, const std::string& part) {
  const auto* event = WinnersCircleLogic::CurrentWinnersCircleEvent();
  // Optional pictures that a template leaves out arrive here as null and are skipped.
  if (widget && event && event->menuTexturesBundle) widget->SetTexture(event->menuTexturesBundle->FindTexture(part));
}

// ---- A chest

void WinnersCircleTargetEntry::Init(int index, const WinnersCircleEventTarget& shown, bool isWon) {
  static constexpr int redeemedTweenGroup = -86;
  static constexpr Color wonColor(0.5F, 0.5F, 0.5F);
  targetIndex = index;
  target = shown;
  // Indexes count from 0 and picture names from 1: index 0 shows "WC_RingTarget_01" and
  // "WinnersCircle_Chest_01".
  const std::string number = std::to_string(index + 1);
  using WinnersCircleTextures::Show;
  Show(circleTexture, "WC_RingTarget_0" + number);
  Show(circleGlowTexture, "WinnersCircle_Ring_Glow");
  Show(closedChestTexture, "WinnersCircle_Chest_0" + number);
  Show(openChestTexture, "WinnersCircle_Chest_Open_0" + number);
  Show(hioRingTexture, "WC_HIOTarget_Rings");
  Show(hioPinTexture, "WC_HIOTarget_FlagPin");
  Show(hioPinShadowTexture, "WC_HIOTarget_FlagPin");

  const Color color = isWon ? wonColor : WinnersCircleLogic::ChestColor(index);
  targetName->SetText(WinnersCircleLogic::ChestColorFromIndex(index));
  targetName->SetColor(isWon ? wonColor : WinnersCircleLogic::ChestNameColor(index));
  lineSprite->SetColor(color);
  dotSprite->SetColor(color);
  // A won chest can't be pressed, so its prizes can't be opened from here.
  button->SetEnabled(!isWon);
  if (!isWon) return;
  PlayTweenHelper::PlayTweenGroup(playTween, redeemedTweenGroup, false);
  // Grays the pictures too. The name, line and dot got the same gray above.
  for (const auto& texture : texturesToDeactivate) texture->SetColor(wonColor);
}

// ---- The event

void WinnersCircleEventPanel::Init() {
  // RefreshPanel() leaves the chests alone, so they are filled separately, and only here.
  RefreshPanel();
  if (const auto* event = WinnersCircleLogic::CurrentWinnersCircleEvent()) SetTargets(*event);
}

void WinnersCircleEventPanel::RefreshPanel() {
  const auto* event = WinnersCircleLogic::CurrentWinnersCircleEvent();
  if (!event) return;
  const bool isAllWon = WinnersCircleLogic::AllTargetsWon();
  allWonSection->SetActive(isAllWon);
  buttonTable->gameObject->SetActive(!isAllWon);
  SetButtons(*event);
  SetLabels(*event);
  WinnersCircleTextures::Show(prizesWonBackgroundTexture, "WC_RingTarget_01");
}
void WinnersCircleEventPanel::SetButtons(const WinnersCircleEvent& event) {
  const bool hasShots = PlayerLogic::CurrentPlayer()->winnersCircleShotCount >= 1;
  freeShotButton->gameObject->SetActive(event.hasFreeShot);
  // A free shot goes first: with a free shot and 3 others, only the free button shows. With
  // neither, both buttons are hidden.
  takeAShotButton->gameObject->SetActive(!event.hasFreeShot && hasShots);
  // The set of visible buttons has just changed, so the table has to be laid out again.
  StartRoutine(RepositionTable(Ref<Table>(buttonTable)));
}
void WinnersCircleEventPanel::SetLabels(const WinnersCircleEvent& event) {
  shotCount->SetText(StringTable::GetFormattedString("WinnersCircle.ShotsRemaining",
                                                     ToText(PlayerLogic::CurrentPlayer()->winnersCircleShotCount)));
  prizesWon->SetText(ToText(event.totalRewards, "N0"));
  // Mapped hole 7 is shown as "H07". This is a different field from the holeNumber that the game
  // request uses.
  holeNumber->SetText(Format("H{0:D2}", {event.mappedHoleNumber}));
  windSpeed->SetText(EnumConverter::WindSpeedToStringDisplay(WindSpeed(event.windSpeed)));
  greenSpeed->SetText(PanelLogic::ConvertGreenSpeedToString(event.greenSpeed, true));
}

void WinnersCircleEventPanel::SetTargets(const WinnersCircleEvent& event) {
  // Runs over the entries of the screen, not over the targets. With 5 entries and 3 targets,
  // entries 0 to 2 are filled and 3 and 4 are hidden. Targets beyond the last entry are not shown.
  for (int i = 0; i < std::ssize(targets); ++i) {
    const auto& entry = targets[std::size_t(i)];
    if (i < std::ssize(event.targets)) {
      entry->Init(i, event.targets[std::size_t(i)], WinnersCircleLogic::TargetWon(event, i));
    } else {
      DebugUtils::Log("we have less targets from the server than the UI has and we should fix that......");
      entry->gameObject->SetActive(false);
    }
  }
}

void WinnersCircleEventPanel::SetMinimap(const HoleDef& hole) {
  // Without hole info there is no address for the map, and the picture stays as it is.
  if (!hole.holeData.holeInfo) return;
  const auto& info = *hole.holeData.holeInfo;
  ImageLoader::Load(this, MediaProvider::GetAssetUrl2(info.assetUrl, info.holeInfoMapId), mapTexture,
                    ImageLoader::PixelPerfect);
}

Ref<ClickListener> WinnersCircleEventPanel::CreateClicklistener() const {
  const auto clicks = ListenTo(faqButton, freeShotButton, takeAShotButton);
  if (backButton) clicks->Attach(backButton->gameObject);
  // Attaches the button's object rather than the entry, so whoever receives the click has to go up
  // to the entry.
  for (const auto& target : targets) clicks->Attach(target->button->gameObject);
  return clicks;
}
