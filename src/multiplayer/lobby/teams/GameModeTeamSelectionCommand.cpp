#include "multiplayer/lobby/teams/GameModeTeamSelectionCommand.h"

#include "engine/data/Conversion.h"
#include "multiplayer/lobby/GameModeBaseLobbyCommand.h"
#include "multiplayer/lobby/teams/GameModeSelectTeammateCommand.h"
#include "net/api/multiplayer/SetPropertyRequest.h"
#include "net/transport/ClientSession.h"
#include "net/transport/game/RavorerLogic.h"

static constexpr auto& teamKeys = GameModeBaseLobbyCommand::sortedTeamKeys;
static constexpr const char *captainGreen = teamKeys[0], *partnerGreen = teamKeys[1], *captainGold = teamKeys[2],
                            *partnerGold = teamKeys[3];

Ref<GameModeTeamSelectionCommand> GameModeTeamSelectionCommand::Create(BaseCommand* lobby,
                                                                       const std::shared_ptr<RavorerGame>& game) {
  const auto command = CreateAs<GameModeTeamSelectionCommand>(lobby);
  command->ravorerGame = game;
  return command;
}

Routine GameModeTeamSelectionCommand::RunInternal() {
  while (result == Result::None) {
    co_await Until([&] { return actors.size() == 4; });
    const bool isHost = RavorerLogic::IsHost(*ravorerGame, ClientSession::Instance().userId);
    result = isHost ? co_await ChooseGreenTeam() : co_await ChooseGoldTeam();
  }
}

// Returns Result::None if the server rejected the choice; the player then chooses again.
RoutineOf<GameModeTeamSelectionCommand::Result> GameModeTeamSelectionCommand::ChooseGreenTeam() {
  const ActorPtr self = RavorerLogic::FindActorByUserId(ravorerGame.get(), ClientSession::Instance().userId);
  const auto choice = co_await Call(
      GameModeSelectTeammateCommand::Create(this, GameModeSelectTeammateCommand::Team::Green, PlayersExcept({self})));
  const Result answer = co_await Publish({self, choice->chosenActor, nullptr, nullptr});
  if (answer == Result::Success) co_await Until([&] { return HasTeam(captainGold, partnerGold); });
  co_return answer;
}

RoutineOf<GameModeTeamSelectionCommand::Result> GameModeTeamSelectionCommand::ChooseGoldTeam() {
  co_await Until([&] { return HasTeam(captainGreen, partnerGreen); });
  const Actors gold = PlayersExcept({ActorOf(captainGreen), ActorOf(partnerGreen)});
  if (gold.size() == 2 && gold.front()->userId == ClientSession::Instance().userId) {
    const auto choice =
        co_await Call(GameModeSelectTeammateCommand::Create(this, GameModeSelectTeammateCommand::Team::Gold, gold));
    const ActorPtr& captain = choice->chosenActor;
    const ActorPtr& partner = captain == gold.front() ? gold.back() : gold.front();
    co_return co_await Publish({ActorOf(captainGreen), ActorOf(partnerGreen), captain, partner});
  }
  co_await Until([&] { return HasTeam(captainGold, partnerGold); });
  co_return Result::Success;
}

// Sends all four keys together: the other clients reset keys that an event leaves out.
RoutineOf<GameModeTeamSelectionCommand::Result> GameModeTeamSelectionCommand::Publish(Teams teams) {
  const auto numberOf = [](const ActorPtr& actor) {
    return actor ? std::to_string(actor->actorNum) : GameModeBaseLobbyCommand::noTeamActor;
  };
  const NamedValues properties{{captainGreen, numberOf(teams.captainGreen)},
                               {partnerGreen, numberOf(teams.partnerGreen)},
                               {captainGold, numberOf(teams.captainGold)},
                               {partnerGold, numberOf(teams.partnerGold)}};
  // Updated before the request: the other team's choice may arrive before the reply, and must stay.
  RavorerLogic::UpdateGameProperties(*ravorerGame, {properties.begin(), properties.end()});
  const auto answer = co_await ExecuteRequest(
      New<SetPropertyRequest>(SetPropertyRequest::Target::Game, SetPropertyRequest::Action::Update, properties, true));
  if (answer == ExecuteRequestCommand::Result::Canceled) co_return Result::Cancel;
  co_return answer == ExecuteRequestCommand::Result::Failed ? Result::None : Result::Success;
}

void GameModeTeamSelectionCommand::HandlePropertyChangedEvent(const PropertyChangedEvent& event) {
  if (!event.data.contains(captainGold)) return;
  GameProperties changes;
  for (const char* key : teamKeys) {
    const auto found = event.data.find(key);
    changes[key] = found == event.data.end() ? GameModeBaseLobbyCommand::noTeamActor : found->second;
  }
  RavorerLogic::UpdateGameProperties(*ravorerGame, changes);
}

GameModeTeamSelectionCommand::ActorPtr GameModeTeamSelectionCommand::ActorOf(const char* teamKey) const {
  const auto found = ravorerGame->properties.find(teamKey);
  if (found == ravorerGame->properties.end()) return nullptr;
  return RavorerLogic::FindActorByNum(*ravorerGame, FromText<int>(found->second).value_or(-1));
}

bool GameModeTeamSelectionCommand::HasTeam(const char* captainKey, const char* partnerKey) const {
  return ActorOf(captainKey) && ActorOf(partnerKey);
}

// Sorted by the order in which the players joined.
GameModeTeamSelectionCommand::Actors GameModeTeamSelectionCommand::PlayersExcept(const Actors& others) const {
  Actors players;
  for (const ActorPtr& actor : actors) {
    if (actor && std::ranges::find(others, actor) == others.end()) players.push_back(actor);
  }
  std::ranges::sort(players, {}, &RavorerActor::actorNum);
  return players;
}
