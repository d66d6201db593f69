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

// A picture in full size of a small screen, once what comes in has come.
void PhotographAtRest(World& world, Graphics& graphics, const std::string& name);

// The same on a screen, with the header above. It is small, since each pixel costs time.
struct SignedInScreenTest : SignedInTest {
  Graphics graphics{{"", 667, 375, true}};

  SignedInScreenTest();
  void Photograph(const std::string& name) { PhotographAtRest(world, graphics, name); }
};
