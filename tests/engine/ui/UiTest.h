#pragma once
#include <filesystem>
#include <fstream>
#include <gmock/gmock.h>
#include <random>

#include "engine/files/Resources.h"
#include "engine/object/Clock.h"
#include "engine/object/Log.h"
#include "engine/object/World.h"
#include "engine/ui/Screen.h"
#include "engine/ui/UiRoot.h"
#include "engine/ui/Widget.h"
#include "engine/ui/templates/PanelCatalogue.h"

// A world with one root, 1334 units wide, and a folder for templates of the test.
class UiTest : public testing::Test {
 protected:
  UiTest() {
    Clock::SetByHand(Clock::UtcTicks());  // advances only with the frames
    Screen::SetSize(1334, 750);
    root = UiRoot::Create("Root", UiRoot::Scaling::FixedWidth, 1334, 1);
    OnLogLine().Add(world.Root(), [this](const LogLine& line) {
      if (line.category == "panels") faults.push_back(line.text);
    });
    Resources::AddFolder(folder);
  }
  ~UiTest() override { std::filesystem::remove_all(folder); }

  Ref<GameObject> Open(const std::string& xml) {
    const std::string name = "Test" + std::to_string(++count);
    std::filesystem::create_directories(folder / "Panels");
    std::ofstream(folder / "Panels" / (name + ".xml")) << xml;
    const auto panel = OpenPanel(name, PanelRoot::BaseWidth);
    world.Step();
    return panel;
  }
  static Widget& WidgetOf(GameObject* in, const char* name) { return *in->FindByName(name)->Find<Widget>(); }
  // The object's bounds on the screen, relative to the root's centre.
  Rect PlaceOf(GameObject* in, const char* name) const {
    return Widget::BoundsOf(in->FindByName(name), root->gameObject);
  }

  World world;
  UiRoot* root;
  std::vector<std::string> faults;

 private:
  const std::filesystem::path folder =
      std::filesystem::temp_directory_path() / ("ui-test-" + std::to_string(std::random_device()()));
  int count = 0;
};
