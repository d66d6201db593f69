/*
 * Starts a shootout game by way of the ordinary search for a coin game. `DescribeGame` turns the
 * model into the settings of such a game, the command checks the player's coins, and
 * `FindOpponent` runs the search and translates its outcome into a result. The nav session inside
 * the game settings carries the shootout's data into the search, and the error code and message
 * are read from it afterwards.
 */
#include "events/shootouts/play/ShootoutsPlayGameCommand.h"

#include "core/config/MobileConfigRepository.h"
#include "core/strings/StringTable.h"
#include "engine/data/Conversion.h"
#include "events/shootouts/flow/ShootoutsLoading.h"
#include "events/shootouts/levels/ShootoutsLevelSelectionCommand.h"
#include "events/shootouts/theme/ShootoutsThemeCommands.h"
#include "multiplayer/match/CreateQuickMpGameCommand.h"
#include "multiplayer/match/MpLobbyShootoutsNavSession.h"
#include "multiplayer/match/panels/MPVersusPanel.h"
#include "net/transport/ServerError.h"
#include "services/EventLogic.h"
#include "shop/catalogue/purchase/PurchaseFlowCommand.h"
#include "shop/gear/GearLogic.h"
#include "state/player/PlayerLogic.h"

using HoleGroup = MpGameIdentifier::HoleGroup;
using Result = ShootoutsCommandResult;
using StringTable::GetString;

RoutineOf<bool> ShootoutsPlayGameCommand::GetDependencies() {
  // `DescribeGame` relies on the active shootout's data, so loading it is among the needs of this
  // command.
  return Need<ShootoutsLoadActiveCommand, ShootoutsLevelSelectionCommand, ShootoutsLoadBundle>();
}

// Only the room's first hole option counts. "back_9" gives Any9, for example, and a room without
// options or with another text gives Random3.
static HoleGroup HoleGroupOfShootout(const RiskPool& room) {
  const std::string option = room.HoleOptions().empty() ? "" : room.HoleOptions().front().holeGroup;
  if (option == "random_1") return HoleGroup::Random1;
  const bool isNine = option == "front_9" || option == "back_9" || option == "random_9";
  return isNine ? HoleGroup::Any9 : HoleGroup::Random3;
}

// The settings that a player would choose among the coin rooms. Empty if the round can't be played now.
static std::optional<SelectedCoinGame> DescribeGame(const ShootoutsModel& model) {
  const auto& player = model.activeShootoutData->shootoutPlayerResults.playerState;
  const RiskPool* room = model.FindActiveShootoutSectionRiskPool();
  const std::string block = player.ShootoutBlock();
  // The block is required as well, because players are matched only within their block.
  if (!room || !player.CanPlay() || block.empty()) return std::nullopt;
  SelectedCoinGame game{.holeGroup = HoleGroupOfShootout(*room),
                        .entryFee = room->entryFee,
                        .teeCode = room->teeCode,
                        .name = room->name,
                        .courseIdName = player.courseName,
                        .courseIdSearch = player.courseSearch,
                        .isShowdownEntrant = true};
  game.mpLobbyShootoutsNavSession = MpLobbyShootoutsNavSession::CreateMpLobbyShootoutsNavSession(model, block);
  // The nav session can be missing too, and without it the game couldn't be tied to the shootout.
  return game.mpLobbyShootoutsNavSession ? std::optional(game) : std::nullopt;
}

Routine ShootoutsPlayGameCommand::RunShootoutsCommand() {
  const auto game = DescribeGame(*GetShootoutsModel());
  if (!game) {
    result = Result::CreateCommandErrorResult(GetString("Shootouts.ShootoutsPlayGameCommand.InvalidPlayerState"));
  } else if (!PlayerLogic::HasEnoughCoins(FromText<std::int64_t>(game->entryFee).value_or(0))) {
    // The search doesn't follow the purchase: even if the player buys enough coins, this run
    // starts no game.
    co_await NotEnoughCoins();
  } else {
    co_await FindOpponent(*game);
  }
}

// Takes the game by value, so that the coroutine has its own copy while it is suspended during the
// search.
Routine ShootoutsPlayGameCommand::FindOpponent(SelectedCoinGame game) {
  const auto search = CreateQuickMpGameCommand::Create(this);
  search->CreateCoinGame(game);
  co_await Call(search);
  if (search->result == CreateQuickMpGameCommand::Result::PlayGame) {
    // The panel is passed on before the result reports success, as callers may then expect it to
    // be set.
    versusPanel = search->versusPanel;
    result = Result::Success();
    co_return LogCoinsEvent(game);
  }
  const MpLobbyShootoutsNavSession& shootout = *game.mpLobbyShootoutsNavSession;
  switch (shootout.shootoutErrorCode) {
    // No game and no error code means that the search merely ended, so there is nothing to warn
    // about. An inactive round gets a text from the string table, and other errors show the
    // message stored in the session.
    case 0: result = Result::Canceled(); break;
    case ServerError::ShootoutRoundNotActive:
      result = Result::CreateWarnResult(GetString("Shootouts.NotActive"));
      break;
    default: result = Result::CreateWarnResult(shootout.shootoutErrorMessage);
  }
}

Routine ShootoutsPlayGameCommand::NotEnoughCoins() {
  const auto flow = PurchaseFlowCommand::CreateForShortBalance(this, InAppSubPanel::Coins);
  flow->disableParentOnSaveAccountPrompt = false;
  co_await Call(flow);
}

void ShootoutsPlayGameCommand::LogCoinsEvent(const SelectedCoinGame& game) const {
  const std::string room = MobileConfigRepository::Vars().softCurrency.PrettyNameOf(game.name);
  const ShootoutsSelectedGameModel& round = game.mpLobbyShootoutsNavSession->model;
  // The event starts from the player's gear data, and the shootout's own values are added to it.
  EventLogic::Data data = GearLogic::PlayerGearData();
  // Hole 1 is the first of this game, not of the round: a game of three holes after three played
  // ones gives "4-6".
  data["ShowdownHoles"] = round.HoleRange(1);
  data["ShowdownRound"] = ToText(round.holeCount);
  EventLogic::LogCoinsEvent("CoinRoomMatched", room, "Showdown", FromText<std::int64_t>(game.entryFee), data);
}
