#pragma once
#include "engine/ui/UiTest.h"

// Tests the game's components on the objects of a panel.
class WidgetTest : public UiTest {
 protected:
  template <class T>
  T& On(const Ref<GameObject>& panel, const char* name) {
    return *PartOf<T>(panel->FindByName(name));
  }
  void Step(int frames = 3) {
    while (frames-- > 0) world.Step(0.1);
  }
};
