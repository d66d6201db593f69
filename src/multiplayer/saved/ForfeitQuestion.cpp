/*
 * Builds the dialog that asks whether to give up a multiplayer game and returns true only if the
 * player confirms. A saved game with a coin entry fee counts as a coin game, and its stake is
 * loaded before the dialog opens.
 */
#include "multiplayer/saved/ForfeitQuestion.h"

#include "core/strings/StringTable.h"
#include "core/text/StringHelper.h"
#include "play/hud/WithdrawQuestion.h"
#include "ui/dialogs/ConfirmDialogCommand.h"

using StringTable::GetString;

// The same texts as in the game's menu.
static std::string WhatIsLost(const std::optional<SavedMultiplayerGame>& game) {
  // The coin fee takes precedence over teams. Without a saved game, the plain multiplayer text is
  // used.
  if (game && !game->coinEntryFee.empty()) return GetString("ForfeitMessageCoins");
  return GetString(game && game->teams ? "WithdrawMessageTeam" : "WithdrawMessageMP");
}

RoutineOf<bool> AskToForfeit(Ref<BaseCommand> parent, std::optional<SavedMultiplayerGame> savedGame,
                             std::string eventName) {
  const bool isCoinGame = savedGame && !savedGame->coinEntryFee.empty();
  CoinGameStake stake;
  if (isCoinGame) {
    stake = co_await CoinGameStake::OfRoom(parent, savedGame->CoinRoom());
  }
  // Coin games show the room and the prize, with a prize of 12500 written as 12,500. Other games
  // pass an empty list.
  const std::vector<std::string> labels =
      isCoinGame ? std::vector{stake.room, StringHelper::GetCommaDelimitedNumber(stake.prize)}
                 : std::vector<std::string>();
  const auto dialog = ConfirmDialogCommand::Create(parent, GetString("ForfeitTitle"), WhatIsLost(savedGame),
                                                   GetString("ForfeitConfirm"), GetString("cancelTxt"), labels);
  dialog->displayType = stake.room.empty() ? DialogDisplayType::Normal : DialogDisplayType::CoinGame;
  dialog->spendsOrDeletes = true;
  co_await Call(dialog);
  // Every other way of closing the dialog counts as a no and isn't logged.
  if (dialog->result != ConfirmDialogAction::Confirm) co_return false;
  if (isCoinGame) stake.LogForfeit(eventName);
  co_return true;
}
