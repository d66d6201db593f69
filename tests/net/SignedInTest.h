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

// Everything in sight, into the build folder, for people to look at. Twice as large as the screen of the test.
void Photograph(World& world, Graphics& graphics, const std::string& name);

// The same on a screen, with the header above. It is small, since each pixel costs time; its pictures are twice as
// large.
struct SignedInScreenTest : SignedInTest {
  Graphics graphics{{"", 667, 375, true}};

  SignedInScreenTest();
  void Photograph(const std::string& name) { ::Photograph(world, graphics, name); }
};
