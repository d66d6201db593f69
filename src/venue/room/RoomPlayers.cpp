/*
 * Keeps the session's list of opponents in step with the actors in the room. LoadAll and
 * SendGetProfile request profiles, and LoadProfileOf passes a loaded one to AddPlayer, which puts
 * the player in the list and announces the arrival. A game's shots may come before the profile:
 * AddToGame then parks them in awaitedPlayers, where AddPlayer picks them up. BeginGame clears
 * both the recorded and the parked shots, so it must come before the new game's AddToGame calls.
 */
#include "venue/room/RoomPlayers.h"

#include "core/config/MobileConfigRepository.h"
#include "net/api/players/GetProfileRequest.h"
#include "net/transport/ClientSession.h"
#include "net/transport/Send.h"
#include "net/transport/game/RavorerLogic.h"
#include "play/shot/ShotScene.h"
#include "play/world/objects/RenderObjectController.h"
#include "play/world/objects/RenderObjectPlayers.h"
#include "state/player/PlayerLogic.h"
#include "state/player/PlayerRules.h"
#include "venue/VelMoraLogic.h"
#include "venue/VelmoraGameSession.h"
#include "venue/room/RoomManagementCommand.h"
#include "venue/room/VenueRoom.h"

static std::shared_ptr<RavorerActor> FindActor(const std::string& userId) {
  return RavorerLogic::FindActorByUserId(ClientSession::Instance().activeRavorerGame.get(), userId);
}
// Needs an active Ravorer game. Leaves out the VM actor and the local player, so the result holds
// only the other actors who are active.
static std::vector<std::string> ActiveActors() {
  std::vector<std::string> userIds;
  for (const auto& actor : ClientSession::Instance().activeRavorerGame->actors) {
    const bool isPlayer = actor->actorNum != RavorerGame::kVmActorNum && !PlayerLogic::PlayerIsYou(actor->userId);
    if (isPlayer && actor->state == RavorerActorState::Active) userIds.push_back(actor->userId);
  }
  return userIds;
}
static std::shared_ptr<Player> FindExistingPlayer(const std::string& userId) {
  const auto& players = VelMoraLogic::Session()->opponents;
  const auto found = std::ranges::find(players, userId, [](const auto& player) { return player->userId; });
  return found == players.end() ? nullptr : *found;
}

bool RoomPlayers::IsAnybodyThere() { return !ActiveActors().empty(); }
void RoomPlayers::LoadAll() {
  for (const std::string& userId : ActiveActors()) SendGetProfile(userId);
}
// True if nobody else is there, as all_of then finds nothing missing.
bool RoomPlayers::AllPlayersLoaded() {
  return std::ranges::all_of(ActiveActors(),
                             [](const std::string& userId) { return bool(FindExistingPlayer(userId)); });
}

// Requests each profile only once, and ignores it if the player has left in the meantime.
void RoomPlayers::SendGetProfile(const std::string& userId) {
  if (PlayerLogic::PlayerIsYou(userId) || FindExistingPlayer(userId)) return;
  if (requestedProfiles.insert(userId).second) StartRoutine(LoadProfileOf(userId));
}
// The id is passed by value, because LoadAll's strings are gone before the reply arrives.
Routine RoomPlayers::LoadProfileOf(std::string userId) {
  const auto request = New<GetProfileRequest>(userId);
  const bool isKnown = co_await Send(room, request, {.showProgress = false, .allowCancel = CancelFlags::AfterError});
  // Erased after success and failure alike, so a failed profile can be requested again.
  requestedProfiles.erase(userId);
  if (!isKnown) {
    onFailure.Raise();
  } else if (FindActor(userId)) {
    AddPlayer(PlayerLogic::CreatePlayerFromProfile(*request, false));
  }
}
void RoomPlayers::AddPlayer(const std::shared_ptr<Player>& player) {
  // Added before onArrival, so listeners already find the player in the session.
  VelMoraLogic::Session()->opponents.push_back(player);
  onArrival.Raise(*player);
  // extract takes the entry out of the map, so the parked shots are handed over once.
  if (const auto awaited = awaitedPlayers.extract(player->userId)) {
    VelMoraLogic::Session()->AddShotSession(player, awaited.mapped());
  }
  if (!VelMoraLogic::IsGameActive()) return;
  ShotScene::Objects().players->AddBall(player->userId);
  VenueRoom::onRoomNotify->Raise(VenueRoomNotification::PlayerJoined);
}

void RoomPlayers::BeginGame() {
  VelMoraLogic::Session()->ClearShotSessions();
  awaitedPlayers.clear();
}
// Players whose profile isn't loaded yet get their shots when it arrives.
void RoomPlayers::AddToGame(const std::string& userId, const VelmoraShotsSoFar& shots) {
  ShotScene::Objects().players->AddBall(userId);
  if (const auto player =
          PlayerLogic::PlayerIsYou(userId) ? PlayerLogic::CurrentPlayer() : FindExistingPlayer(userId)) {
    VelMoraLogic::Session()->AddShotSession(player, shots);
  } else {
    awaitedPlayers[userId] = shots;
    SendGetProfile(userId);
  }
}

void RoomPlayers::RemovePlayer(const std::string& userId) {
  if (!FindExistingPlayer(userId)) return;
  ShotScene::Objects().players->RemoveBall(userId);
  RemoveButLeaveBall(userId);
}
// Changes only the list of opponents; shots already recorded in the session aren't touched here.
void RoomPlayers::RemoveButLeaveBall(const std::string& userId) {
  std::erase_if(VelMoraLogic::Session()->opponents, [&](const auto& player) { return player->userId == userId; });
}

void RoomPlayers::CancelInvites(const std::vector<std::string>& userIds) { StartRoutine(KickNoShows(userIds)); }
// One delay covers the whole list, and a delay of zero or less switches the removal off. Actors
// are looked up after the wait: if 7 has left, 8 is Active and 9 is present but not Active, only 9
// is removed.
Routine RoomPlayers::KickNoShows(std::vector<std::string> userIds) {
  const int delay = MobileConfigRepository::Vars().velMoraDriveRange.privateRoomInviteTimeOut;
  if (delay <= 0) co_return;
  co_await Seconds(delay);
  for (const std::string& userId : userIds) {
    const auto actor = FindActor(userId);
    if (!actor || actor->state == RavorerActorState::Active) continue;
    co_await RoomManagementCommand::KickPlayer(Ref<BaseCommand>(room), actor->actorNum);
  }
}
