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

// Robin has signed in, and the header is shown. The screen is small, because each pixel costs time.
struct SignedInScreenTest : SignedInTest {
  Graphics graphics{{"", 667, 375, true}};

  SignedInScreenTest();
  void Photograph(const std::string& name) { PhotographAtRest(world, graphics, name); }
};
