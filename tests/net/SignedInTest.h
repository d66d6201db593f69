#pragma once
#include "engine/draw/Graphics.h"
#include "net/OnlineTest.h"

// Robin has signed in, and the profile is there.
struct SignedInTest : OnlineTest {
  SignedInTest();
  template <class T>
  T* Find() {
    return world.Root()->FindInChildren<T>();
  }
};

// Takes a full-size picture of a small screen when all animations have ended.
void PhotographAtRest(World& world, Graphics& graphics, const std::string& name);

// A small screen that draws only what is photographed, because each pixel costs time.
class QuietScreen {
 public:
  explicit QuietScreen(World& world);
  void Photograph(const std::string& name);
  Graphics graphics{{"", 667, 375, true}};

 private:
  World& world;
  Event<void()> drawing;  // the world's drawing, while it is switched off
};

// Robin has signed in, and the header is shown.
struct SignedInScreenTest : SignedInTest {
  QuietScreen screen{world};

  SignedInScreenTest();
  void Photograph(const std::string& name) { screen.Photograph(name); }
};
