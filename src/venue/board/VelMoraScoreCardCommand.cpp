/*
 * Runs the score card as a loop that waits for a click, carries out its action and ends once
 * HandleClick has set a result. The inGame flag decides how clicks are awaited and what Continue
 * does, so it must be set before the command runs. Sharing and the leaderboard are awaited inside
 * the loop, and the card stays open after them.
 */
#include "venue/board/VelMoraScoreCardCommand.h"

#include "services/EventLogic.h"
#include "social/sharing/SocialLogic.h"
#include "social/sharing/TakeScreenShot.h"
#include "ui/ClickListener.h"
#include "ui/OwnPanel.h"
#include "venue/VelMoraLogic.h"
#include "venue/VelmoraGameSession.h"
#include "venue/board/VelMoraScoreCardPanel.h"
#include "venue/entry/VelMoraGameSelectCommand.h"
#include "venue/room/VenueRoom.h"

Ref<VelMoraScoreCardCommand> VelMoraScoreCardCommand::CreateInGame(BaseCommand* parent) {
  auto command = Create(parent);
  command->inGame = true;
  return command;
}

Routine VelMoraScoreCardCommand::RunInternal() {
  VenueRoom::onRoomNotify->Add(this, [this](VenueRoomNotification notification) {
    using enum VenueRoomNotification;
    // The player is alone only if this removal has emptied the list of opponents. The handler is
    // added before the panel exists, hence the check for null below.
    const bool isAlone = notification == PlayerRemoved && VelMoraLogic::Session()->opponents.empty();
    if (panel && (notification == Waiting || isAlone)) panel->HideGameTimer();
  });
  panel = OwnPanel(this, CreateVelMoraScoreCardPanel());
  panel->Init(inGame);
  const auto clicks = panel->CreateClickListener();
  for (;;) {
    if (!inGame) co_await clicks;
    // An open card in a running game also takes the back button as a click.
    const Ref<GameObject> clicked = inGame ? co_await clicks->NextOrBack() : clicks->Pop();
    if (clicked->name == "Button_Share") co_await Share();
    if (clicked->name == "Button_Leaderboard") co_await ShowLeaderboard();
    if (HandleClick(clicked->name)) co_return;
  }
}

bool VelMoraScoreCardCommand::HandleClick(const std::string& clicked) {
  if (clicked == "Button_Slide_Toggle") panel->ToggleView();
  if (clicked == "Button_PlayAgain") result = Result::Rematch;
  if (clicked == "Button_Main_Menu") result = Result::MainMenu;
  if (clicked == "Button_Continue" || clicked == "AndroidBackButton") {
    // After a completed session, Continue first turns the card to the rewards and leaves the
    // result at None, so the loop goes on.
    if (inGame || !VelMoraLogic::Session()->shotSessionComplete) {
      result = Result::Continue;
    } else {
      panel->ShowEndGame(true);
    }
  }
  return result != Result::None;
}

void VelMoraScoreCardCommand::SetNextGameTimer(int seconds) {
  if (panel) panel->SetNextGameTimer(seconds);
}

Routine VelMoraScoreCardCommand::Share() {
  static constexpr const char* fileName = "RozuZuzudeScorecardScreenShot.png";
  EventLogic::LogEvent("ShareScorecardOpenm1", "PlayerEvent", "Strokeplay");
  // The picture must be finished before the same file name is passed on for sharing.
  co_await JexUtilities::TakeScreenShot(fileName);
  const auto shots = VelMoraLogic::Session()->ShotSession();
  SocialLogic::ShareScreenShot(fileName, std::to_string(shots ? shots->totalScore : 0));
}
Routine VelMoraScoreCardCommand::ShowLeaderboard() {
  panel->displayParent->SetActive(false);
  // The card is hidden, not closed, until the leaderboard command has ended.
  co_await Call(VelmoraLeaderboardCommand::Create(this));
  panel->displayParent->SetActive(true);
}
