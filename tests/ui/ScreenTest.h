#pragma once
#include <gtest/gtest.h>

#include "core/commands/BaseCommand.h"
#include "core/events/ApplicationEventManager.h"
#include "core/strings/StringTable.h"
#include "engine/object/Clock.h"
#include "engine/object/World.h"
#include "engine/ui/touch/UiInput.h"
#include "ui/PanelFactory.h"

// A client with panels and commands, and nothing else.
struct ScreenTest : testing::Test {
  World world;
  Ref<ApplicationEventManager> events = GameObject::Create("Events")->Add<ApplicationEventManager>();
  Ref<PanelFactory> factory = world.Root()->Add<PanelFactory>();

  ScreenTest() {
    Clock::SetByHand(Clock::UtcTicks());  // advances only with the frames
    BaseCommand::Init();
    StringTable::SetLanguageByCode("en");
  }
  void Step(int frames = 5, double seconds = 0.1) {
    while (frames-- > 0) world.Step(seconds);
  }
  void Click(const char* name) {
    ASSERT_TRUE(UiInput::Click(world.Root()->FindByName(name))) << name;
    Step();
  }
  void PressBack() {
    ApplicationEventManager::PressBackKey();
    Step();
  }
  template <class T>
  T* Find() {
    return world.Root()->FindInChildren<T>();
  }
};
