/*
 * Shows a cover that points at one control, and builds the data for the tours that need this. A
 * function in PointerTours fills a Tour, Create stores it, and Point waits for the layout before
 * it shows the cover. With an onPress, Point also waits for one click and passes it on; otherwise
 * the routine ends with the cover still up. Destroyed gives back the header buttons that Point
 * disabled.
 */
#include "tutorial/tours/FTEPointerCommand.h"

#include "core/events/KeysOff.h"
#include "core/strings/ZuzuStrings.h"
#include "engine/object/Waits.h"
#include "menu/header/HeaderCommand.h"
#include "shop/gear/SponsorLogic.h"
#include "tutorial/state/FTELogic.h"
#include "tutorial/state/FteEventLogic.h"
#include "ui/OwnPanel.h"

Ref<FTEPointerCommand> FTEPointerCommand::Create(BaseCommand* parent, const Tour& tour) {
  const auto command = TypedBaseCommand::Create(parent);
  command->gameObject->name = tour.name;
  // A copy, because the functions in PointerTours return their tours by value and the argument may
  // be a temporary.
  command->tour = tour;
  return command;
}

Routine FTEPointerCommand::Point() {
  if (tour.withoutKeys) StartRoutine(Hold(KeysOff()));
  co_await EndOfFrame();  // By then the control has its final position.
  // Without a control to point at, the tour ends before it makes a cover or touches the header.
  if (!tour.step.referenceObject) co_return Destroy();
  coverPanel = OwnPanel(this, CreateFTECoverPanel());
  coverPanel->Init(tour.step);
  // ShowPanel may have been called during the wait, when there was no cover yet. Its last value is
  // applied here.
  coverPanel->Activate(isShown);
  if (tour.withoutHeader) HeaderCommand::Create(nullptr)->EnableButtons(false, !tour.withoutBackButton);
  if (!tour.onPress) co_return;
  co_await coverPanel->CreateClicklistener();
  tour.onPress();
}

void FTEPointerCommand::ShowPanel(bool show) {
  isShown = show;
  if (coverPanel) coverPanel->Activate(show);
}
void FTEPointerCommand::Destroyed() {
  // Instance can be null, so the header needn't exist any more when the tour goes.
  HeaderCommand* header = HeaderCommand::Instance();
  if (header && tour.withoutHeader) header->EnableButtons(true, false);
}

// ---- The tours
namespace PointerTours {
using enum FTECoverPanel::BubblePrefab;
static std::string Text(const char* key) { return ZuzuStrings::TapOrClick(StringTable::GetExpandedString(key)); }

Tour HomeMenuGoals() {
  return {"FTEHomeMenuGoalsCommand", {HeaderCommand::Create(nullptr)->GoalsFTEReference(), TopLeft}};
}
Tour HomeMenuDailyBonus(GameObject* button) { return {"FTEHomeMenuDailyBonusCommand", {button, BottomCenter}}; }
// Building this tour already logs its start, so call it only when the tour is about to run. The
// same goes for Sponsorship and Avatar.
Tour HomeMenuProfile() {
  FteEventLogic::LogApparelTutorialStart();
  return {"FTEHomeMenuProfileCommand",
          {HeaderCommand::Create(nullptr)->ProfileFTEReference(), TopRight, Text("fte.mandatory.apparelReceived")}};
}
Tour ExperiencePoints(GameObject* continueButton) {
  return {.name = "FTEExperiencePointsCommand", .step = {continueButton, Left}, .withoutKeys = false};
}
Tour ApparelSelection(GameObject* apparelButton) {
  return {"FTEApparelSelectionCommand", {apparelButton, BottomCenter, Text("FTEApparel.edit")}};
}
Tour ActivateSponsor(GameObject* sponsorButton) {
  return {.name = "FTEActivateSponsorCommand",
          .step = {.referenceObject = sponsorButton,
                   .bubblePrefab = BottomCenter,
                   .fteMessage = Text("fte.modular.sponsorship.activate"),
                   .disableCovers = true},
          .withoutKeys = false,
          .withoutHeader = true};
}
Tour CoinRoom(GameObject* room, GameObject* sponsorReminder, bool canPayStake) {
  // All three conditions must hold to shut the way back. If the player can't pay the stake, for
  // example, this is false, and both the back key and the back button keep working.
  const bool isWayBackShut = canPayStake && FTELogic::IsReadyForSecondBotGame() && SponsorLogic::IsSponsorshipActive();
  return {.name = "FTECoinRoomCommand",
          .step = {.referenceObject = room,
                   .bubblePrefab = TopCenter,
                   .fteMessage = FTELogic::BotGameFteMessage(),
                   .specifiedBubbleLocator = FTELogic::IsReadyForThirdBotGame() ? sponsorReminder : nullptr,
                   .disableCovers = true},
          .withoutKeys = isWayBackShut,  // The back key must work only when the back button does.
          .withoutHeader = true,
          .withoutBackButton = isWayBackShut};
}
Tour Sponsorship(GameObject* activateButton) {
  FteEventLogic::LogSponsorBegin();
  return {.name = "FTESponsorshipCommand",
          .step = {activateButton, TopRight, Text("fte.mandatory.sponsorship")},
          .withoutKeys = false};
}
Tour BackOut() {
  return {.name = "FTEBackOutCommand",
          .step = {HeaderCommand::Create(nullptr)->BackButtonFTEReference(), TopLeft},
          .withoutKeys = false};
}
// The one tour here with an onPress. Point waits for a single click, so the function is called at
// most once.
Tour Avatar(GameObject* options, std::function<void()> onPress) {
  FteEventLogic::LogAvatarSelectionBegin();
  return {.name = "FTEAvatarCommand",
          .step = {.referenceObject = options,
                   .bubblePrefab = CenterNone,
                   .fteMessage = Text("fte.mandatory.avatar"),
                   .anyClickPassthrough = true},
          .onPress = std::move(onPress)};
}
}  // namespace PointerTours
