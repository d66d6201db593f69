#pragma once
#include "menu/links/NotBuiltFeature.h"
#include "multiplayer/match/CreateMPGameDeepLink.h"
#include "ui/BasePanel.h"

// Finds opponents for a game for coins, or friends for a friendly one.
class CreateMPGameCommand final : public TypedBaseCommand<CreateMPGameCommand> {
 public:
  enum class Result { NoGame, PlayGame, JoinInvitedGame, Zazuraz, CountryClub, Shootout };

  // For a coin room, too.
  static Ref<CreateMPGameCommand> Create(BaseCommand* parent, const DeepLinkPtr& link) {
    const auto command = TypedBaseCommand::Create(parent);
    command->link = link;
    if (const auto game = std::dynamic_pointer_cast<CreateMPGameDeepLink>(link)) command->exitLink = game->exitLink;
    return command;
  }

  Result result = Result::NoGame;
  CreateMPGameDeepLink::ExitLink exitLink = CreateMPGameDeepLink::ExitLink::Home;
  Ref<BasePanel> versusPanel;  // stays up until the game has loaded

 private:
  Routine RunInternal() override { return NotBuiltFeature(Ref<BaseCommand>(this), "games for coins"); }

  DeepLinkPtr link;
};
