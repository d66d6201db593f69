#pragma once
#include <gmock/gmock.h>

#include "engine/object/Log.h"
#include "engine/ui/Label.h"
#include "net/OnlineTest.h"

// The whole client from its start, played by clicks and keys.
struct SignInScreens : OnlineTest {
  // Shared with the world's log handler, which is destroyed later.
  const std::shared_ptr<std::string> log = std::make_shared<std::string>();

  SignInScreens();
  ~SignInScreens() override;
  void RunUntil(const std::function<bool()>& condition, Place place = Place::current()) {
    if (!HasFailure()) OnlineTest::RunUntil(condition, place);
  }

  // Reading the screen
  GameObject* Seen(const std::string& name, GameObject* within = nullptr);
  std::string TextOf(const std::string& name, Place place = Place::current());
  std::string Alert();
  std::string SavedCookie();

  // Taps the object as soon as it has stopped moving and nothing covers it.
  void Click(const std::string& name, GameObject* within = nullptr, Place place = Place::current());
  void ClickWhileServerIsAway(const std::string& name);  // and closes the error dialog
  void Type(const std::string& field, const std::string& text);
  void CloseDialog(Place place = Place::current());  // of any error

  void SignInAs(const std::string& name, const std::string& password);
  void ExpectNoFurtherWord(const char* why);         // after the question whether to reopen an account
  void SignUpOnThisDevice(const std::string& name);  // a player who has no password
  void RunToHome();
  void Restart();
};
