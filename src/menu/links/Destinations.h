#pragma once
#include <functional>
#include <string>

#include "core/commands/BaseCommand.h"
#include "core/events/DeepLink.h"

class TopMainMenuCommand;

// A feature that the main menu runs, and where its end leads. Nowhere: home.
struct Feature {
  Ref<BaseCommand> command;
  std::function<DeepLinkPtr(TopMainMenuCommand& menu)> next;
  bool leavesMenu = false;  // a game: the menu ends and the command lives on, so it is made without a parent
  std::string refusal;      // in place of a command: what the player is told
};

// Which feature belongs to which navigation target. What its end leads to stands in `FeatureEnds.h`.
namespace Destinations {
Feature Find(TopMainMenuCommand& menu, const DeepLinkPtr& link);  // without a command: nothing runs
}
