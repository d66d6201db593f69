#pragma once
#include <gmock/gmock.h>

#include "engine/object/Log.h"
#include "engine/ui/Label.h"
#include "net/OnlineTest.h"

// The whole client from its start, played by clicks and keys.
struct SignInScreens : OnlineTest {
  const std::shared_ptr<std::string> log = std::make_shared<std::string>();  // outlives this with the world

  SignInScreens();
  ~SignInScreens() override;
  void RunUntil(const std::function<bool()>& condition, Place place = Place::current()) {
    if (!HasFailure()) OnlineTest::RunUntil(condition, place);
  }

  // Looking
  GameObject* Seen(const std::string& name, GameObject* within = nullptr);
  std::string TextOf(const std::string& name, Place place = Place::current());
  std::string Alert();
  std::string SavedCookie();

  // With a finger: nothing may lie over it, and it has been there for a moment and come to rest.
  void Click(const std::string& name, GameObject* within = nullptr, Place place = Place::current());
  void ClickWhileServerIsAway(const std::string& name);  // until the player has read so
  void Type(const std::string& field, const std::string& text);
  void CloseDialog(Place place = Place::current());  // whatever failure it tells of

  void SignInAs(const std::string& name, const std::string& password);
  void ExpectNoFurtherWord(const char* why);         // once an account that is to be deleted was asked about
  void SignUpOnThisDevice(const std::string& name);  // a player who has no password
  void RunToHome();
  void Restart();
};
