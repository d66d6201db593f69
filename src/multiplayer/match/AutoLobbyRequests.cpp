#include "core/config/MobileConfigRepository.h"
#include "engine/web/WebForm.h"
#include "multiplayer/match/MPAutoLobbyCommand.h"
#include "multiplayer/match/MPLobbyLogic.h"
#include "multiplayer/match/MpGameStart.h"
#include "multiplayer/match/MpLobbyShootoutsNavSession.h"
#include "net/api/game/GameSetupRequest.h"
#include "net/api/multiplayer/ActivateRequest.h"
#include "net/api/multiplayer/InviteRequest.h"
#include "net/api/multiplayer/SetPropertyRequest.h"
#include "net/api/multiplayer/StartRequest.h"
#include "net/api/players/GetProfileRequest.h"
#include "net/records/GameSetupData.h"
#include "net/transport/ClientSession.h"
#include "net/transport/ExecuteRequestCommand.h"
#include "net/transport/Send.h"
#include "net/transport/game/PollGameServerEventsCommand.h"
#include "net/transport/game/RavorerLogic.h"
#include "net/transport/game/RavorerRequestHandler.h"
#include "state/player/PlayerLogic.h"

// One request at a time, behind the versus screen. Each answers whether the lobby goes on.

static constexpr std::int32_t cannotStartYet = 112, playersRecentlyMatched = 1153;

RoutineOf<bool> MPAutoLobbyCommand::Send(Ref<Request> request, std::vector<std::int32_t> quietErrors) {
  runner = ExecuteRequestCommand::Create(this, request);
  runner->showProgress = false;
  runner->shouldShowFailure = [quietErrors](const Request& failed) {
    const auto* answered = dynamic_cast<const RavorerRequest*>(&failed);
    return !answered || std::ranges::find(quietErrors, answered->errorCode) == quietErrors.end();
  };
  const auto sent = co_await Call(runner);
  runner = nullptr;
  co_return !isStopped && sent->result == ExecuteRequestCommand::Result::Success;
}

template <class RoomRequest>
RoutineOf<bool> MPAutoLobbyCommand::SendToRoom(Ref<RoomRequest> request) {
  if (!co_await Send(request)) co_return false;
  RavorerRequestHandler::Instance().DispatchEvents(request->GetEventList());
  co_return true;
}

RoutineOf<bool> MPAutoLobbyCommand::SendActivate() {
  const auto request = New<ActivateRequest>();
  if (!co_await Send(request)) co_return false;
  RavorerLogic::UpdateGame(*room, *request->response);
  RavorerRequestHandler::Instance().DispatchEvents(request->GetEventList());
  co_return true;
}

RoutineOf<bool> MPAutoLobbyCommand::SendInvite() {
  const auto request = New<InviteRequest>();
  request->actors = inviteUserIds;
  request->msg = EscapeUrl("{" + game->EncodeDataString() + "}");
  request->reserveSlot = true;
  inviteUserIds.clear();
  co_return co_await SendToRoom(request);
}

RoutineOf<bool> MPAutoLobbyCommand::SendGetProfile() {
  const auto request = New<GetProfileRequest>(FindActorWithoutProfile()->userId);
  request->includeMultiPlayerResults =
      MobileConfigRepository::Vars().enableHeadToHeadStats && !PlayerLogic::FindUserStatData(request->userId);
  if (!co_await Send(request)) co_return false;
  TakeProfile(*request);
  co_return true;
}
void MPAutoLobbyCommand::TakeProfile(const GetProfileRequest& profile) {
  const auto player = PlayerLogic::CreatePlayerFromProfile(profile, false);
  player->userId = profile.userId;  // else it would be asked for again
  players.push_back(player);
  if (profile.response->multiPlayerResultsTotals && profile.response->totalHeadToHeadResults) {
    // As the opponent sees it: their wins are the player's losses.
    MultiPlayerStatData record = *profile.response->totalHeadToHeadResults;
    std::swap(record.wins, record.losses);
    PlayerLogic::UpdateUserStatData(profile.response->userId, record);
  }
  OnOpponentProfileLoaded.Raise(*profile.response);
}

RoutineOf<bool> MPAutoLobbyCommand::SendShootoutBlock() {
  const std::string block = shootout->model.shootoutBlock;
  const auto request = New<SetPropertyRequest>(SetPropertyRequest::Target::Game, SetPropertyRequest::Action::Update,
                                               NamedValues{{RavorerActor::kPropertyShootoutBlock, block}}, true);
  if (!co_await SendToRoom(request)) co_return false;
  if (const auto self = LocalActor()) self->properties[RavorerActor::kPropertyShootoutBlock] = block;
  co_return !block.empty();  // without one the shootout has no place for this player
}

RoutineOf<bool> MPAutoLobbyCommand::SendEquipState(MpPlayerEquipState equipState) {
  const NamedValues change{{RavorerActor::kPropertyEquipping, MpPlayerEquipStateHelper::Encode(equipState)}};
  const auto request = New<SetPropertyRequest>(SetPropertyRequest::Target::LocalPlayer,
                                               SetPropertyRequest::Action::Update, change, true);
  if (!co_await SendToRoom(request)) co_return false;
  if (const auto self = LocalActor()) self->SetEquipState(equipState);
  co_return true;
}

RoutineOf<bool> MPAutoLobbyCommand::SendStart() {
  const auto request = New<StartRequest>();
  request->data = {{RavorerGame::kPropertyKeyGameKey, RavorerRequestHandler::Instance().actorSessionId}};
  if (co_await Send(request, {cannotStartYet})) {
    room->state = RavorerGameState::Running;
    RavorerRequestHandler::Instance().DispatchEvents(request->GetEventList());
    co_return true;
  }
  if (isStopped || request->errorCode != cannotStartYet) co_return false;
  // Another client may have started it, of which the next news tells. Asking again and again would put them off.
  PollGameServerEventsCommand::PollEventsImmediately();
  const Seconds pause(MPLobbyLogic::Config().lobbyPollingPeriod);
  co_await Until([this, pause] { return hasNews || !pause.KeepWaiting(); });
  co_return true;
}

RoutineOf<bool> MPAutoLobbyCommand::SendGameSetup() {
  const auto request = CreateSetupRequest();
  if (isRematch) request->maxPlayers = 2;
  if (co_await Send(request, {1125, playersRecentlyMatched, MpLobbyShootoutsNavSession::notActive, 3158, 3159})) {
    setupData = std::make_shared<GameSetupData>(request->response->data);
    co_return true;
  }
  if (!isStopped) failureReason = ReasonOf(*request);
  co_return false;
}
MPAutoLobbyCommand::FailureReason MPAutoLobbyCommand::ReasonOf(const GameSetupRequest& failed) {
  const std::string& ownId = ClientSession::Instance().userId;
  if (failed.errorCode == playersRecentlyMatched) {
    if (players.size() > 1) ClientSession::Instance().recentPlayer = players[1]->userId;
    return FailureReason::PlayersRecentlyMatched;
  }
  const bool isOwnFault =
      std::ranges::find(failed.shootoutPlayersBlock, ownId, &GameSetupRequest::ShootoutPlayerBlock::userId) !=
      failed.shootoutPlayersBlock.end();
  if (failed.errorCode != MpLobbyShootoutsNavSession::notActive || !shootout || !isOwnFault) return FailureReason::None;
  shootout->SetShootoutErrorCode(failed.errorCode, failed.debugMessage);
  return FailureReason::ShootoutError;
}

Ref<GameSetupRequest> MPAutoLobbyCommand::CreateSetupRequest() const {
  const auto request = MpGameStart::CreateRequest(*game);
  if (game->coinsEntryFee.empty()) return request;
  // A character for each player: who isn't in the shootout has a zero.
  for (const auto& actor : room->actors) {
    if (actor->actorNum <= RavorerGame::kVmActorNum) continue;
    const std::string block = actor->ShootoutBlock();
    request->shootoutBlocks += block.empty() ? '0' : block.front();
    if (actor->state == RavorerActorState::Active && !block.empty()) {
      request->shootoutPlayersBlock.push_back({actor->userId, block});
    }
  }
  return request;
}
