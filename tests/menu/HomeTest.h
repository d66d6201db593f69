#pragma once
#include "menu/TopHomeMenuPanel.h"
#include "menu/TopMainMenuCommand.h"
#include "net/SignedInTest.h"
#include "ui/dialogs/ErrorDialogPanel.h"

// Robin has signed in, and the main menu begins.
struct Home : SignedInScreenTest {
  Ref<TopMainMenuCommand> menu;

  Home() { Begin(nullptr); }
  void Begin(const DeepLinkPtr& startLink);  // the menu anew, as after a game

  template <class T>
  T* Await() {  // until there is one
    RunUntil([&] { return Find<T>() != nullptr; });
    return Find<T>();
  }
  bool IsHome() { return Find<TopHomeMenuPanel>() && !Find<ErrorDialogPanel>(); }
  std::string TextOf(const char* name);
  void Click(const char* name);
};
