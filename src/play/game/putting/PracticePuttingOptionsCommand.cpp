/*
 * Shows one of two dialogs during putting practice and applies the choice. A new speed is sent to
 * the server first and then taken over into the session, the HUD and the aim. A new green is only
 * written into the set-up request and the session, and the caller learns from the result that the
 * course has changed. Both ways keep the set-up request up to date, because a restarted game is
 * built from it.
 */
#include "play/game/putting/PracticePuttingOptionsCommand.h"

#include "core/logging/DebugUtils.h"
#include "net/api/game/GameSetupRequest.h"
#include "net/api/game/SetGreenSpeedRequest.h"
#include "net/transport/Send.h"
#include "play/game/putting/PracticePuttingGreenSpeedPanel.h"
#include "play/game/putting/PracticePuttingPanel.h"
#include "play/hud/HUDCommand.h"
#include "play/shot/ShotParameters.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "ui/OwnPanel.h"

// Logs an error and returns null if the session has no request; callers then skip their changes to
// it.
static GameSetupRequest* FindSetupRequest() {
  GameSetupRequest* const request = GameLogic::Game().gameSetupRequest;
  if (!request) DebugUtils::LogError("No game setup request in game session.");
  return request;
}

// The game is then created again from its set-up request.
static void UpdateCourse(const PracticeGreen& green) {
  GameSetupRequest* const request = FindSetupRequest();
  if (!request) return;
  request->courseId = green.courseCode;
  request->hole = green.holeNumber;
  // Hole 4, for example, becomes "hole_4", next to the plain number in the field above.
  request->holes = "hole_" + std::to_string(green.holeNumber);
  request->difficulty = green.name;
  // The session gets its own copy, so it doesn't depend on the panel or the configuration that the
  // green came from.
  GameLogic::Game().practiceGreen = std::make_shared<const PracticeGreen>(green);
}

Ref<PracticePuttingOptionsCommand> PracticePuttingOptionsCommand::Create(BaseCommand* parent, Mode mode) {
  const auto command = TypedBaseCommand::Create(parent);
  command->displayMode = mode;
  return command;
}

Routine PracticePuttingOptionsCommand::RunInternal() {
  // Only the chosen routine is created, since the conditional evaluates just one of its branches.
  result = co_await RunWithSuspend(displayMode == Mode::GreenSpeed ? ChooseGreenSpeed() : ChooseGreen());
}

RoutineOf<PracticePuttingOptionsCommand::Result> PracticePuttingOptionsCommand::ChooseGreenSpeed() {
  const auto panel = OwnPanel(this, CreatePracticePuttingGreenSpeedPanel());
  panel->Init(GameLogic::Game().GetGreenSpeed());
  const auto clicks = panel->CreateClickListener();
  for (;;) {
    const std::string clicked = (co_await clicks->NextOrBack())->name;
    if (clicked == "ArrowsRight") {
      panel->NextSelection();
    } else if (clicked == "ArrowsLeft") {
      panel->PrevSelection();
    } else {
      // Any click but the arrows ends the dialog. Only the continue button sends the request; the
      // cancel button, the back action and a failed request all end in Cancel.
      const bool isChanged = clicked == "ButtonContinue" && co_await UpdateGreenSpeed(panel->selectedGreenSpeed);
      co_return isChanged ? Result::ChangeGreenSpeed : Result::Cancel;
    }
  }
}

RoutineOf<bool> PracticePuttingOptionsCommand::UpdateGreenSpeed(GreenSpeed speed) {
  const auto request = New<SetGreenSpeedRequest>();
  request->gameId = GameLogic::Game().gameId;
  request->greenSpeed = float(speed);
  if (!co_await Send(this, request)) co_return false;
  if (GameSetupRequest* setup = FindSetupRequest()) {
    setup->greenSpeed = speed;
    // The session takes the speed from the server's answer, not the one that was asked for. This
    // comes before the HUD and the aim are told, so that they see the new value.
    GameLogic::Game().SetGreenSpeed(request->response->greenSpeed);
    if (auto* hud = gameObject->FindInParents<HUDCommand>()) hud->UpdateGreenSpeed();
    GameLogic::ActiveShot().NotifyChanges(ShotParameters::EventFlags::AimPos);  // the same aim now needs another power
  }
  co_return true;
}

RoutineOf<PracticePuttingOptionsCommand::Result> PracticePuttingOptionsCommand::ChooseGreen() {
  const auto panel = OwnPanel(this, CreatePracticePuttingCoursePanel());
  panel->Init(PracticePuttingConfig::Instance());
  const std::string clicked = (co_await panel->CreateClickListener()->NextOrBack())->name;
  // The prefix is tested first, because GetGreenConfig logs an error for a name without a card,
  // and the back button is no error.
  const auto* green = clicked.starts_with("Button_Putting") ? panel->GetGreenConfig(clicked) : nullptr;
  if (!green) co_return Result::Cancel;
  UpdateCourse(*green);
  co_return Result::ChangeCourse;
}
