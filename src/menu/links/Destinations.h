#pragma once
#include <functional>
#include <string>

#include "core/commands/BaseCommand.h"
#include "core/events/DeepLink.h"

class TopMainMenuCommand;

// A feature that the main menu runs. `next` returns the link to follow afterwards, or null for home.
struct Feature {
  Ref<BaseCommand> command;
  std::function<DeepLinkPtr(TopMainMenuCommand& menu)> next;
  bool leavesMenu = false;  // for games: the command outlives the menu, so it has no parent
  std::string refusal;      // message for the player, instead of a command
};

// Maps links to features. `FeatureEnds.h` defines where each feature leads when it ends.
namespace Destinations {
Feature Find(TopMainMenuCommand& menu, const DeepLinkPtr& link);  // without a command: nothing runs
}
