#pragma once
#include "engine/draw/Graphics.h"
#include "menu/TopHomeMenuPanel.h"
#include "menu/TopMainMenuCommand.h"
#include "net/OnlineTest.h"
#include "ui/dialogs/ErrorDialogPanel.h"

// Robin has signed in, and the main menu begins.
struct Home : OnlineTest {
  Graphics graphics{{"", 1334, 750, true}};
  Ref<TopMainMenuCommand> menu;

  Home();
  void Begin(const DeepLinkPtr& startLink);  // the menu anew, as after a game

  template <class T>
  T* Find() {
    return world.Root()->FindInChildren<T>();
  }
  template <class T>
  T* Await() {  // until there is one
    RunUntil([&] { return Find<T>() != nullptr; });
    return Find<T>();
  }
  bool IsHome() { return Find<TopHomeMenuPanel>() && !Find<ErrorDialogPanel>(); }
  std::string TextOf(const char* name);
  void Click(const char* name);
  void Photograph(const std::string& name);
};
