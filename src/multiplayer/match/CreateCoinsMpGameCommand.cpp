#include "multiplayer/match/CreateCoinsMpGameCommand.h"

#include "core/config/MobileConfigRepository.h"
#include "engine/data/Conversion.h"
#include "events/coins/MPCoinGameSelectionCommand.h"
#include "multiplayer/match/CreateQuickMpGameCommand.h"
#include "multiplayer/match/panels/MPVersusPanel.h"
#include "services/EventLogic.h"
#include "shop/gear/GearLogic.h"

Ref<CreateCoinsMpGameCommand> CreateCoinsMpGameCommand::Create(BaseCommand* parent, const DeepLinkPtr& deepLink) {
  const auto command = TypedBaseCommand::Create(parent);
  command->deepLink = deepLink;
  return command;
}

Routine CreateCoinsMpGameCommand::RunInternal() {
  using Choice = MPCoinGameSelectionCommand::Result;
  for (;;) {
    const auto rooms = co_await Call(MPCoinGameSelectionCommand::Create(this, std::exchange(deepLink, nullptr)));
    switch (rooms->result) {
      case Choice::Success: break;
      case Choice::Zazuraz: result = Result::Zazuraz; co_return;
      case Choice::CountryClub: result = Result::CountryClub; co_return;
      case Choice::Shootout: result = Result::Shootout; co_return;
      case Choice::NoRooms:
      case Choice::NoSelection: co_return;
    }
    if (co_await FindOpponent(*rooms->selectedGame)) {
      result = Result::PlayGame;
      co_return;
    }
  }
}

RoutineOf<bool> CreateCoinsMpGameCommand::FindOpponent(SelectedCoinGame room) {
  const auto search = CreateQuickMpGameCommand::Create(this);
  search->CreateCoinGame(room);
  co_await Call(search);
  if (search->result != CreateQuickMpGameCommand::Result::PlayGame) co_return false;
  versusPanel = search->versusPanel;
  EventLogic::LogCoinsGameEvent("CoinRoomMatched", MobileConfigRepository::Vars().softCurrency.PrettyNameOf(room.name),
                                FromText<int>(room.entryFee), GearLogic::PlayerGearData());
  co_return true;
}
