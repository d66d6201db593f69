/*
 * Runs the event screen as a loop over clicks, while separate routines load the hole and course
 * definitions and refetch the events when the player's record changes. They meet in the record
 * behind CurrentWinnersCircleEvent(): the loads store their results there, and the game request
 * reads from it. The record may be replaced during a wait, so a pointer to it is not kept across
 * one, and late answers are matched by event id. The loop ends on back with the result still at
 * Back, or with PlayShot once a game is ready.
 */
#include "events/circle/WinnersCircleEventCommand.h"

#include "core/events/ApplicationEventManager.h"
#include "data/LoadServerAssetsCommand.h"
#include "data/MediaProvider.h"
#include "engine/data/Format.h"
#include "engine/data/Text.h"
#include "events/circle/WinnersCircleEventPanel.h"
#include "events/circle/WinnersCircleFAQPanel.h"
#include "events/circle/WinnersCircleLogic.h"
#include "events/circle/WinnersCircleTargetInfoCommand.h"
#include "net/api/events/GetWinnersCircleEventsRequest.h"
#include "net/api/game/GameSetupRequest.h"
#include "net/transport/Send.h"
#include "play/game/flow/GameSetupSteps.h"
#include "play/world/CourseDef.h"
#include "play/world/HoleDef.h"
#include "services/adverts/ShowInterstitialAdVideoCommand.h"
#include "state/game/rules/GameSetup.h"
#include "state/player/PlayerLogic.h"
#include "state/session/SessionLogic.h"
#include "ui/ClickListener.h"
#include "ui/Covered.h"
#include "ui/OwnPanel.h"

using WinnersCircleLogic::CurrentWinnersCircleEvent;

Routine WinnersCircleEventCommand::RunInternal() {
  // The request runs in its own routine, so a slow answer does not hold up the click loop.
  PlayerLogic::CurrentPlayer()->onPlayerUpdate.Add(this, [this](Player&) { StartRoutine(RefreshEvents()); });
  eventPanel = OwnPanel(this, CreateWinnersCircleEventPanel());
  eventPanel->Init();
  // Started but not awaited: the buttons already work while the map and the course name are still
  // on their way.
  StartRoutine(LoadDefinitions());

  const auto clicks = eventPanel->CreateClicklistener();
  for (;;) {
    const Ref<GameObject> clicked = co_await clicks->NextOrBack();
    // The back button is optional in the template, so a button is tested for presence before its
    // object is compared.
    const auto is = [&](const auto& button) { return button && button->gameObject == clicked; };
    const bool isBackKey = clicked->name == ApplicationEventManager::AndroidBackKeyName;
    if (isBackKey || is(eventPanel->backButton)) co_return;
    if (is(eventPanel->faqButton)) {
      co_await ShowFaq();
    } else if (is(eventPanel->freeShotButton) || is(eventPanel->takeAShotButton)) {
      // Only a game that is ready leaves the loop. After a failed setup the screen stays and waits
      // for the next click.
      if (co_await SetUpGame()) break;
    } else if (auto* chest = clicked->FindInParents<WinnersCircleTargetEntry>()) {
      // The listener reports the chest's button, so the entry is looked for among its parents.
      // Other objects give null and are ignored.
      co_await ShowPrizes(Ref<WinnersCircleTargetEntry>(chest));
    }
    clicks->PopAll();  // drops clicks that were made behind the other screen
  }
  result = CommandResult::PlayShot;
}

// ---- The hole

// Runs while the chests are visible. The list of events may change during a wait, so the event is looked up again.
Routine WinnersCircleEventCommand::LoadDefinitions() {
  const auto* event = CurrentWinnersCircleEvent();
  if (!event) co_return;
  // A definition stored by an earlier visit is used again without a download.
  if (!event->holeDef) {
    const std::string path = MediaProvider::GetDefinitionPath(event->holeXmlPath);
    const auto loader = LoadServerAssetsCommand::Create(this);
    loader->AddParsedXml<HoleDef>(
        MediaProvider::GetHDMediaUrl(path),
        [id = event->id](HoleDef hole) {
          // The list may have been replaced during the download. The hole is stored only if the
          // current event still has the id that was asked for.
          auto* current = CurrentWinnersCircleEvent();
          if (current && current->id == id) current->holeDef = std::make_shared<const HoleDef>(std::move(hole));
        },
        MediaProvider::GetMediaUrl(path));
    co_await Call(loader);
  }
  event = CurrentWinnersCircleEvent();
  // Also ends here after a failed load, since both the map and the course's address come from the
  // hole.
  if (!event || !event->holeDef) co_return;
  eventPanel->SetMinimap(*event->holeDef);
  if (!event->courseDef) co_await LoadCourse(event->id, event->holeDef->appendHoleXml.url);
  event = CurrentWinnersCircleEvent();
  if (event && event->courseDef) eventPanel->SetCourseName(event->courseDef->courseName);
}

// Takes its strings by value, because the event they come from may be gone while the coroutine
// waits.
Routine WinnersCircleEventCommand::LoadCourse(std::string eventId, std::string holeAddress) {
  // Here folders[1] is NAME, which leads to courses/NAME/courseDef.xml. An address with no slash
  // gives a single part, and the course name is then left unset.
  const auto folders = Split(holeAddress, "/");  // "courses/NAME/hole3/…"
  if (folders.size() < 2) co_return;
  const std::string path = MediaProvider::GetDefinitionPath("courses/" + folders[1] + "/courseDef.xml");
  const auto loader = LoadServerAssetsCommand::Create(this);
  loader->AddParsedXml<CourseDef>(MediaProvider::GetMediaUrl(path), [eventId](CourseDef course) {
    auto* current = CurrentWinnersCircleEvent();
    if (current && current->id == eventId) current->courseDef = std::make_shared<const CourseDef>(std::move(course));
  });
  co_await Call(loader);
}

// ---- The buttons

Routine WinnersCircleEventCommand::ShowFaq() {
  // Lives until the routine ends, so the event panel stays covered while the questions are open.
  const Covered below{eventPanel};
  const auto questions = OwnPanel(this, CreateWinnersCircleFAQPanel());
  const auto clicks = questions->CreateClickListener();
  co_await clicks->NextOrBack();
  questions->Destroy();
}
Routine WinnersCircleEventCommand::ShowPrizes(Ref<WinnersCircleTargetEntry> chest) {
  const Covered below{eventPanel};
  co_await Call(WinnersCircleTargetInfoCommand::Create(this, chest));
}

RoutineOf<bool> WinnersCircleEventCommand::SetUpGame() {
  const auto* event = CurrentWinnersCircleEvent();
  if (!event) co_return false;
  const auto request = New<GameSetupRequest>();
  request->gameMode = GameMode::Ranked;
  request->gameType = GameType::WinnersCircle;
  request->maxPlayers = 1;
  request->shotTimeout = 60;
  request->courseId = event->courseId;
  // Hole number 7 is requested as "hole_7".
  request->holes = Format("hole_{0}", {event->holeNumber});
  request->winnersCircleId = event->id;
  request->windSpeed = WindSpeed(event->windSpeed);
  request->greenSpeed = GreenSpeed(int(event->greenSpeed));

  // The event pointer is not used after this wait, as it may no longer be valid.
  if (co_await CreateGame(Ref<BaseCommand>(this), request) != GameCreation::Ready) co_return false;
  ShowInterstitialAdVideoCommand::Prepare(InterstitialAdVideoPlacement::LoadGame);
  co_return true;
}

// A change of the player's record can also change their shots and won chests.
Routine WinnersCircleEventCommand::RefreshEvents() {
  const auto request = New<GetWinnersCircleEventsRequest>();
  // The player did not ask for this request, so it shows neither progress nor failure.
  if (!co_await Send(this, request, {.showProgress = false, .showFailureMessage = false})) co_return;
  // An empty answer is dropped, which keeps the events known so far.
  if (!request->response->winnersCircleEvents.empty()) SessionLogic::HandleWinnersCircle(*request->response);
}
