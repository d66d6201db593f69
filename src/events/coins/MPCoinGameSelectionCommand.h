#pragma once
#include <optional>

#include "core/commands/TypedBaseCommand.h"
#include "core/events/DeepLink.h"
#include "events/coins/SelectedCoinGame.h"
#include "menu/links/NotBuiltFeature.h"

// Shows the coin rooms, and lets the player choose one.
class MPCoinGameSelectionCommand final : public TypedBaseCommand<MPCoinGameSelectionCommand> {
 public:
  using SelectedGame = SelectedCoinGame;
  enum class Result { Success, NoRooms, NoSelection, Zazuraz, CountryClub, Shootout };

  // The link may be absent, or name a room.
  static Ref<MPCoinGameSelectionCommand> Create(BaseCommand* parent, const DeepLinkPtr& deepLink) {
    const auto command = TypedBaseCommand::Create(parent);
    command->deepLink = deepLink;
    return command;
  }

  Result result = Result::NoRooms;
  std::optional<SelectedGame> selectedGame;  // after `Success`

 private:
  Routine RunInternal() override { return NotBuiltFeature(Ref<BaseCommand>(this), "coin rooms"); }

  DeepLinkPtr deepLink;
};
