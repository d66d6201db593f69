// The three ways into a venue's room: from the menu, by an invitation, and back to a game that was left.
#include "core/config/MobileConfigRepository.h"
#include "core/logging/DebugUtils.h"
#include "core/strings/StringTable.h"
#include "data/MultiLoader.h"
#include "engine/data/Guid.h"
#include "engine/data/Text.h"
#include "engine/object/Clock.h"
#include "menu/TopMainMenuCommand.h"
#include "menu/header/HeaderEntry.h"
#include "multiplayer/RoomPlace.h"
#include "multiplayer/match/identifier/MpGameIdentifier.h"
#include "net/api/multiplayer/GetActiveVelMoraGameRequest.h"
#include "net/api/multiplayer/OpenGameRequest.h"
#include "net/api/multiplayer/RemoveActiveVelMoraGameRequest.h"
#include "net/api/players/GetProfileRequest.h"
#include "net/api/social/GetInvitationsRequest.h"
#include "net/events/SocialEvents.h"
#include "net/transport/ExecuteRequestCommand.h"
#include "net/transport/Send.h"
#include "net/transport/game/PollingInterval.h"
#include "net/transport/game/RavorerRequestHandler.h"
#include "net/transport/game/RavorerRequestQueueCommand.h"
#include "services/EventLogic.h"
#include "services/adverts/ShowInterstitialAdVideoCommand.h"
#include "shop/equipment/ClubLogic.h"
#include "shop/equipment/rentals/ExpiredRentalCommand.h"
#include "social/invitations/Invitation.h"
#include "social/invitations/InvitationManager.h"
#include "state/player/PlayerLogic.h"
#include "ui/dialogs/ConfirmDialogCommand.h"
#include "ui/look/ColorLogic.h"
#include "venue/entry/CreateVelMoraGameCommand.h"
#include "venue/entry/JoinVelmoraGameCommand.h"
#include "venue/entry/RejoinVelmoraGameCommand.h"
#include "venue/entry/VelMoraGameSelectCommand.h"
#include "venue/entry/VenueEntrance.h"
#include "venue/room/VelMoraRoomCommand.h"

using StringTable::GetString;

// ---- From the menu

Routine CreateVelMoraGameCommand::RunInternal() {
  // Comes before a place is opened, so that the place has an owner from the start.
  // `EnterVenueRoom` passes it on to the game.
  RoomPlace::HoldFor(this);
  HeaderEntry::Show(this, HeaderCommand::TemplateNoPlayerData(), "PlayMenu.Velmora", ColorLogic::JexGreen);
  const auto selection = VelMoraGameSelectCommand::Create(this);
  // Prepared while the player is still choosing, which gives the advert time to load before
  // `ShowVenueAdvert` wants it.
  ShowInterstitialAdVideoCommand::Prepare(InterstitialAdVideoPlacement::LoadGame);
  co_await selection->RunAndWait();
  if (selection->result != VelMoraGameSelectCommand::Result::PlayVelMora) co_return;
  gameSettings = selection->gameSettings;
  const Ref<BaseCommand> self(this);
  co_await ShowVenueAdvert(self);
  // From here on the player has decided to play, so every early return must read as a failure and
  // not as `Cancel`.
  result = Result::UnableToCreate;
  if (!co_await OpenRoom()) co_return;
  const bool isPrivate = gameSettings.roomType == RoomType::Private;
  // The creator moderates a private room only. This has to agree with `hasModerator` in
  // `OpenRoom`.
  if (co_await EnterVenueRoom(self, {.isModerator = isPrivate, .inviteList = gameSettings.inviteList})) {
    result = Result::PlayGame;
  }
}

RoutineOf<bool> CreateVelMoraGameCommand::OpenRoom() {
  const auto& defaults = MobileConfigRepository::Vars().velMoraDriveRange.defaultGameParameters;
  // The mode and the course come from the configuration. Without them there is nothing to open,
  // and the caller reports `UnableToCreate`.
  if (!defaults) {
    DebugUtils::LogError("No default game parameters available.");
    co_return false;
  }
  const bool isPrivate = gameSettings.roomType == RoomType::Private;
  MpGameIdentifier game;
  game.gameType = GameType::FteDrivingRange;
  game.gameMode = defaults->gameMode;
  game.courseId = defaults->courseId;
  // The same limit as `maxAS` below; change both together.
  game.maxPlayers = 7;
  game.isVelmora = true;
  // A new id gives each private room a name of its own. `EnterVenueRoom` later reads the name back
  // and takes a room without an id for an open one.
  if (isPrivate) game.velmoraRoomId = ToText(Guid::New());
  const auto request = New<OpenGameRequest>();
  // Both strings are made from the fields above, so every field has to be set before this.
  request->name = game.EncodeNameString();
  request->search = game.EncodeSearchString();
  request->hasModerator = isPrivate;
  request->minAS = 3;
  request->maxAS = 7;
  request->pool = RavorerGamePool::Jex;
  const auto opening = RoomPlace::Open(request, GetString("webrequest.loadingGame"));
  co_await opening->Wait();
  // Events are passed on after a success only; otherwise the player has no place, and the entry
  // stops.
  if (opening->result != ExecuteRequestCommand::Result::Success) co_return false;
  RavorerRequestHandler::Instance().DispatchEvents(request->GetEventList());
  co_return true;
}

// ---- By an invitation

Ref<JoinVelmoraGameCommand> JoinVelmoraGameCommand::Create(BaseCommand* parent, const std::string& actorSessionId,
                                                           bool joiningFromGame) {
  const auto command = TypedBaseCommand::Create(parent);
  // Set before the command runs, since `RunInternal` and `Join` read both fields.
  command->actorSessionId = actorSessionId;
  command->joiningFromGame = joiningFromGame;
  return command;
}

Routine JoinVelmoraGameCommand::RunInternal() {
  // Used for the log alone, and read before `Join` reports the invitation as accepted.
  if (const auto& invitation = *InvitationManager::activeInvitation; invitation && invitation->IsVelmoraInvite()) {
    EventLogic::LogVelMoraEvent("VelmoraPrivateRequestAccepted", "VelmoraPrivateRequest", {},
                                {{"Host", invitation->userId}});
  }
  RoomPlace::HoldFor(this);
  ShowInterstitialAdVideoCommand::Prepare(InterstitialAdVideoPlacement::LoadGame);
  // The result starts as `UnableToCreate`, so only success needs to be written.
  if (co_await Join()) result = Result::PlayGame;
  // The caller reads the result and carries on itself. Otherwise nobody does, and this command has
  // to start what follows.
  if (!joiningFromGame) co_return;
  if (result == Result::PlayGame) {
    // Both follow-up commands get no parent, because this one destroys itself below and must not
    // take them along.
    VelMoraRoomCommand::Create(nullptr, true)->Run();
  } else {
    TopMainMenuCommand::Create(nullptr, nullptr)->Run();
  }
  Exit();
  // Has to come last: no member may be used after it.
  Destroy();
}

RoutineOf<bool> JoinVelmoraGameCommand::Join() {
  const Ref<BaseCommand> self(this);
  // Expired rental clubs are dealt with before the invitation is accepted, so a player who backs
  // out here hasn't taken the place.
  if (ClubLogic::PlayerHasEquippedExpiredClubs()) {
    const auto rentals = co_await Call(ExpiredRentalCommand::Create(this));
    if (rentals->result != ExpiredRentalCommand::Result::PlayGame) co_return false;
  }
  co_await ShowVenueAdvert(self);
  // Has to come before `EnterVenueRoom`, which activates the place that this accepts.
  RoomPlace::Accept(actorSessionId);
  if (!co_await EnterVenueRoom(self, {.isModerator = true})) co_return false;
  // Reported only after the player has really entered; a failed entry returns above.
  InvitationManager::OnInvitationAccepted(actorSessionId);
  co_return true;
}

// ---- Back to a game that was left

Routine RejoinVelmoraGameCommand::RunInternal() {
  const auto profile = New<GetProfileRequest>(PlayerLogic::CurrentPlayer()->userId);
  profile->cancelOpenGames = true;
  const SendOptions options{.message = GetString("webrequest.gettingsavedgame"),
                            .allowCancel = CancelFlags::AfterError};
  // Only success counts here, as the profile itself isn't read. A failure ends with `NoGame` but
  // doesn't give up the place, unlike a refusal below.
  if (!co_await Send(this, profile, options)) co_return;
  if (!co_await AskToRejoin()) co_return co_await GiveUpPlace();
  RoomPlace::HoldFor(this);
  // There are three ways on. A place that is found is entered, and one that is lost is given up.
  // If the wait just ran out, or the first request failed, the place isn't removed, and the result
  // stays `NoGame`.
  if (co_await FindPlace()) {
    // For example, "aiid.42" becomes "42".
    RoomPlace::Accept(ReplaceAll(actorSessionId, "aiid.", ""));  // a prefix that only invitations have
    if (co_await EnterVenueRoom(Ref<BaseCommand>(this), {.isModerator = true})) result = Result::PlayGame;
  } else if (isPlaceLost) {
    co_await GiveUpPlace();
  }
}

RoutineOf<bool> RejoinVelmoraGameCommand::AskToRejoin() {
  const MultiLoader::Hidden behindTheQuestion;  // The start-up still shows a loader.
  const auto question = co_await Call(ConfirmDialogCommand::Create(this, GetString("quon.ActiveVelmoraGame.title"),
                                                                   GetString("quon.ActiveVelmoraGame.text")));
  // Anything but a confirmation counts as a refusal, and the caller then gives up the place.
  co_return question->result == ConfirmDialogAction::Confirm;
}

// Waits for the server's invitation to return. Invitations from other players are ignored.
RoutineOf<bool> RejoinVelmoraGameCommand::FindPlace() {
  constexpr double longest = 10;  // seconds
  // Asks for regular polling during the wait, so that the invitation can arrive. It is removed
  // again below.
  const auto polling = PollingInterval::Add(this, MobileConfigRepository::Vars().multiplayer.pollingPeriod);
  // Both handlers are added before the requests are sent, so an early invitation isn't missed.
  RavorerRequestHandler::Instance().onEventReceived.Add(this, [this](const BaseEvent& event) {
    const auto* invitation = event.As<InvitationEvent>();
    // An empty user id marks an invitation from the server. The first match wins, as a filled
    // session id blocks later ones.
    if (!invitation || !actorSessionId.empty() || !invitation->userId.empty()) return;
    if (Invitation(*invitation).IsVelmoraInvite()) actorSessionId = invitation->actorSessionId;
  });
  RavorerRequestQueueCommand::Instance().onNotification.Add(this, [this](auto notification) {
    if (notification == RavorerRequestQueueCommand::Notification::ActorSessionExpired) isPlaceLost = true;
  });
  const SendOptions options{.message = GetString("webrequest.loadingGame"), .allowCancel = CancelFlags::AfterError};
  if (co_await Send(this, New<GetActiveVelMoraGameRequest>(), options)) {
    const auto invitations = New<GetInvitationsRequest>();
    if (co_await Send(this, invitations, {.showProgress = false, .showFailureMessage = false})) {
      // Sends the fetched invitations through the handler above, so they pass the same tests as
      // those that arrive by polling.
      RavorerRequestHandler::Instance().DispatchEvents(invitations->response->events);
    } else {
      // Without the list the place counts as lost, so the caller gives it up.
      isPlaceLost = true;
    }
    // If the clock stands at 100, the wait ends after 110 at the latest. It ends sooner with an
    // invitation or a lost place.
    const double latest = Clock::RealTime() + longest;
    co_await Until([this, latest] { return !actorSessionId.empty() || isPlaceLost || Clock::RealTime() > latest; });
  }
  // The handlers capture `this`, so they must be gone before the command is. Success and failure
  // of the requests both lead here.
  RavorerRequestQueueCommand::Instance().onNotification.RemoveAll(this);
  RavorerRequestHandler::Instance().onEventReceived.RemoveAll(this);
  polling->Remove();
  co_return !actorSessionId.empty();
}

Routine RejoinVelmoraGameCommand::GiveUpPlace() {
  const auto request = New<RemoveActiveVelMoraGameRequest>();
  request->userId = PlayerLogic::CurrentPlayer()->userId;
  // Runs without a message or a retry, and the outcome isn't checked: the session id is cleared
  // locally in either case.
  co_await Send(this, request, {.showProgress = false, .showFailureMessage = false, .allowAutoRetry = false});
  RavorerRequestHandler::Instance().ClearActorSessionId();
}
