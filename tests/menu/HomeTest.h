#pragma once
#include "menu/TopHomeMenuPanel.h"
#include "menu/TopMainMenuCommand.h"
#include "net/SignedInTest.h"
#include "ui/dialogs/ConfirmPanel.h"

// Robin has signed in, and the main menu begins.
struct Home : SignedInScreenTest {
  Ref<TopMainMenuCommand> menu;

  Home() { Begin(nullptr); }
  void Begin(const DeepLinkPtr& startLink);  // restarts the menu, as after a game

  template <class T>
  T* Await(Place place = Place::current()) {
    RunUntil([&] { return Find<T>() != nullptr; }, place);
    return Find<T>();
  }
  bool IsHome() { return Find<TopHomeMenuPanel>() && !Find<ConfirmPanel>(); }
  std::string TextOf(const char* name);
  void Click(const char* name);
};
