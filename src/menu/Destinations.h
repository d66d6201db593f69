#pragma once
#include <functional>

#include "core/commands/BaseCommand.h"
#include "core/deeplinks/DeepLink.h"

class TopMainMenuCommand;

// A feature that the main menu runs, and where its end leads. Nowhere: home.
struct Feature {
  Ref<BaseCommand> command;
  std::function<DeepLinkPtr()> next;
  bool leavesMenu = false;  // a game: the menu ends and the command lives on, so it is made without a parent

  Feature() = default;
  template <class T>
  Feature(const Ref<T>& command, DeepLinkPtr (*next)(const T& ended) = nullptr) : command(command) {
    if (next) this->next = [command, next] { return next(*command); };
  }
  template <class T>
  static Feature Game(const Ref<T>& command) {
    Feature game(command);
    game.leavesMenu = true;
    return game;
  }
};

// Which feature belongs to which navigation target. Features add their rows in `Destinations.cpp`.
namespace Destinations {
Feature Find(TopMainMenuCommand* menu, const DeepLink& link);  // without a command: there is none yet
}
