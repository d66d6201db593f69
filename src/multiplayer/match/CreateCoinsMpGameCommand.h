#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "core/events/DeepLink.h"

class MPVersusPanel;
struct SelectedCoinGame;

// A game for coins: the player chooses a room, and somebody to play there is looked for.
class CreateCoinsMpGameCommand final : public TypedBaseCommand<CreateCoinsMpGameCommand> {
 public:
  enum class Result { Cancel, PlayGame, Zazuraz, CountryClub, Shootout };

  static Ref<CreateCoinsMpGameCommand> Create(BaseCommand* parent, const DeepLinkPtr& deepLink);  // which may be absent

  Result result = Result::Cancel;
  Ref<MPVersusPanel> versusPanel;  // of a game that is to be played

 private:
  Routine RunInternal() override;
  void OnSuspend() override { SuspendChildCommands(); }
  void OnResume() override { ResumeChildCommands(); }
  RoutineOf<bool> FindOpponent(SelectedCoinGame room);

  DeepLinkPtr deepLink;
};
