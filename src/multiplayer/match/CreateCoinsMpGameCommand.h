#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "core/events/DeepLink.h"

class MPVersusPanel;
struct SelectedCoinGame;

// Lets the player choose a coin room, and looks for an opponent there.
class CreateCoinsMpGameCommand final : public TypedBaseCommand<CreateCoinsMpGameCommand> {
 public:
  enum class Result { Cancel, PlayGame, Zazuraz, CountryClub, Shootout };

  static Ref<CreateCoinsMpGameCommand> Create(BaseCommand* parent, const DeepLinkPtr& deepLink);  // may be null

  Result result = Result::Cancel;
  Ref<MPVersusPanel> versusPanel;  // set if the result is PlayGame

 private:
  Routine RunInternal() override;
  void OnSuspend() override { SuspendChildCommands(); }
  void OnResume() override { ResumeChildCommands(); }
  RoutineOf<bool> FindOpponent(SelectedCoinGame room);

  DeepLinkPtr deepLink;
};
