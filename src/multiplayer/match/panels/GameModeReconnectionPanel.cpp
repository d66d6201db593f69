/*
 * Builds one slot for each player of a waiting saved game and passes timeouts and forfeits on to
 * the slots by user id. SetTeamGame has to come before Init and SetOpponents, which both read
 * isTeamGame. SetOpponents has to come before SetTimeouts and MarkOpponentForfeited, because ids
 * without a slot are skipped.
 */
#include "multiplayer/match/panels/GameModeReconnectionPanel.h"

#include "core/logging/DebugUtils.h"
#include "engine/data/Format.h"
#include "multiplayer/game/TeamGameSession.h"
#include "net/records/SavedGame.h"
#include "net/transport/ClientSession.h"
#include "state/game/GameSession.h"
#include "state/game/session/PlayerGameSession.h"
#include "state/player/PlayerLogic.h"
#include "ui/tweens/PlayTweenHelper.h"

PANEL(CreateGameModeReconnectionPanel, GameModeReconnectionPanel, "GameModes/GameModeReconnectionPanel", BaseWidth)

void GameModeReconnectionPanel::SetTeamGame(bool isTeams, const std::optional<Teams>& rosters) {
  isTeamGame = isTeams;
  teams = rosters;
}
void GameModeReconnectionPanel::Init() {
  slots.clear();
  teamSection->SetActive(isTeamGame);
}

void GameModeReconnectionPanel::SetOpponents(const Players& opponents) {
  players = opponents;
  // A layout must match both the number of opponents and the kind of game: three opponents in a
  // team game need numOfOpponents 3 with forTeams set. Without a match the error is logged and no
  // slot is added.
  const auto section = std::ranges::find_if(opponentSections, [&](const auto& one) {
    return std::size_t(*one->numOfOpponents) == players.size() && *one->forTeams == isTeamGame;
  });
  if (section == opponentSections.end()) {
    return DebugUtils::LogError(Format("No section was found for the amount of opponents: {0}, teams: {1}",
                                       {std::int64_t(players.size()), isTeamGame}));
  }
  AddSlot((*section)->playerParent, *PlayerLogic::CurrentPlayer());
  const auto& places = (*section)->opponentPool;
  // The shorter of the two lists ends the loop, so neither index runs past its end.
  for (std::size_t i = 0; i < std::min(places.size(), players.size()); ++i) AddSlot(places[i], *players[i]);
  animationGroup = (*section)->tweenGroup;
  PlayTweenHelper::PlayTweenGroup(playTween, animationGroup, true);
}
void GameModeReconnectionPanel::AddSlot(GameObject* parent, const Player& player) {
  const auto slot = Instantiate(slotTemplate, parent);
  slot->Init(player);
  slots[player.userId] = slot;
}

void GameModeReconnectionPanel::SetTimeout(const std::string& userId, int seconds) {
  const auto slot = slots.find(userId);
  if (slot != slots.end()) slot->second->SetTimeout(seconds);
}
void GameModeReconnectionPanel::SetTimeouts(const std::vector<TimeoutSeconds>& timeouts) {
  const std::string& ownId = ClientSession::Instance().userId;
  for (const TimeoutSeconds& timeout : timeouts) {
    if (timeout.userId == ownId) continue;
    if (!timeout.userId.empty()) {
      SetTimeout(timeout.userId, timeout.seconds);
    } else if (teams) {
      // An entry without a user id stands for a whole team, and every teamId other than GREEN_ID
      // selects the gold one. The player's own team is skipped; for the other one, 60 seconds are
      // given to each member's slot.
      const auto& side = timeout.teamId == TeamGameSession::GREEN_ID ? teams->greenTeam : teams->goldTeam;
      if (std::ranges::find(side, ownId) != side.end()) continue;
      for (const std::string& userId : side) SetTimeout(userId, timeout.seconds);
    }
  }
}
void GameModeReconnectionPanel::MarkOpponentForfeited(const PlayerGameSession& opponent) {
  const auto slot = slots.find(opponent.player->userId);
  if (slot != slots.end()) slot->second->ShowForfeited();
}

void GameModeReconnectionPanel::ClosePanel(std::function<void()> onClosed) {
  playTween->OnceFinished(this, std::move(onClosed));
  // Closing uses the negated number of the opening group: a section with tweenGroup 2 opens with 2
  // and closes with -2.
  PlayTweenHelper::PlayTweenGroup(playTween, -animationGroup, true);
}
