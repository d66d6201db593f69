/*
 * Runs the end of a multiplayer game: waits for the result, books the winnings, then shows either
 * the panel with two sides or the standings table. Booking comes before each early exit, so it
 * happens even if no panel can be shown. The shown panel stays until a click or until the time is
 * up.
 */
#include "multiplayer/end/MPWinnerCommand.h"

#include "engine/data/Conversion.h"
#include "multiplayer/end/GameModeWinnerPanel.h"
#include "multiplayer/end/MPEndGameResult.h"
#include "multiplayer/end/MPWinnerPanel.h"
#include "net/transport/ClientSession.h"
#include "services/EventLogic.h"
#include "services/RateAppLogic.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/game/session/PlayerGameSession.h"
#include "state/player/PlayerLogic.h"
#include "ui/ClickListener.h"
#include "ui/OwnPanel.h"
#include "ui/device/DeviceLogic.h"

namespace {
constexpr double secondsUntilSkip = 8;

void BookWinnings(const MPEndGameResult& result) {
  const auto& player = PlayerLogic::CurrentPlayer();
  // The winner is recognised by username. Without a current player this counts as not won.
  const bool hasWon = player && player->username == result.gameEndResult.winnerUsername;
  if (GameLogic::IsCoinGame()) RateAppLogic::RecordCoinGameResult(hasWon);
  const auto& challenge = result.headToHeadResult;
  // The coin game result above is recorded for losers too; what follows is only for a winner with
  // coins.
  if (!hasWon || challenge.coinsWon <= 0) return;

  player->weeklyCoinEarnings += challenge.coinsWon;
  EventLogic::Data data{{"StakePerPlayer", ToText(challenge.stakePerPlayer)}, {"CoinsWon", ToText(challenge.coinsWon)}};
  if (GameLogic::IsInTurfWarGame()) data["TurfWarPointsEarned"] = ToText(challenge.coinsWon);
  EventLogic::LogCoinsGameEvent("CoinRoomRewarded", "", challenge.coinsWon, data);
}

// Games for coins and matches have two sides to show; the others need a table.
bool HasTwoSides() {
  // The table needs a game session to find its players, so without one the choice falls on the two
  // sides.
  if (!GameLogic::HasGameSession() || GameLogic::IsCoinGame()) return true;
  const GameType type = GameLogic::Game().gameType;
  // Match play, for example, shows two sides on a mobile build and the table elsewhere.
  return DeviceLogic::IsMobileBuild() && type != GameType::StrokePlay && type != GameType::AlternateShot &&
         type != GameType::Skins;
}
}  // namespace

Ref<MPWinnerCommand> MPWinnerCommand::Create(BaseCommand* parent, Players players) {
  const auto command = TypedBaseCommand::Create(parent);
  command->playersList = std::move(players);
  return command;
}

Routine MPWinnerCommand::RunInternal() {
  const ClientSession& session = ClientSession::Instance();
  // The result is dereferenced right after this, so the flag must be set first.
  co_await Until([&session] { return session.gameEndResultObtained; });
  const MPEndGameResult& result = *session.multiplayerGameResults;
  BookWinnings(result);

  if (GameLogic::HasGameSession()) {
    // The players of an active session replace those given to Create, which matter only without a
    // session.
    playersList.emplace();
    for (const auto& one : GameLogic::Game().playerGameSessions) playersList->push_back(one->player);
  }
  if (!playersList) co_return;

  Ref<ClickListener> clicks;
  if (HasTwoSides()) {
    const auto twoSides = OwnPanel(this, CreateMPWinnerPanel2P());
    // If the two sides can't be filled, the command ends at once instead of waiting for a click.
    if (!twoSides->Init(result, *playersList)) co_return;
    clicks = twoSides->CreateClickListener();
  } else {
    const auto table = OwnPanel(this, CreateGameModeWinnerPanel());
    table->Init(result);
    clicks = table->CreateClickListener();
  }
  const Seconds time(secondsUntilSkip);
  // The raw pointer stays valid because the coroutine holds the listener in `clicks` during the
  // wait.
  co_await Until([time, clicks = &*clicks] { return !time.KeepWaiting() || !clicks->IsEmpty(); });
}
