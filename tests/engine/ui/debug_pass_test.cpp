#ifndef NDEBUG
#include <imgui/imgui.h>

#include "engine/draw/Graphics.h"
#include "engine/input/PressKey.h"
#include "engine/ui/DebugPass.h"
#include "engine/ui/UiTest.h"
#include "engine/ui/controls/Button.h"

namespace {
// A button of the game in the middle of the screen, and a debug window with one that covers it.
class DebugPass_ : public UiTest {
 protected:
  Graphics graphics{{"", 1334, 750, true}};
  Ref<GameObject> panel = Open(R"(<panel><box name="Ground" width="330" height="300" fill="#0E6F3D"/>
      <button name="Play" width="200" height="100"/></panel>)");
  int played = 0, pressed = 0;

  DebugPass_() {
    panel->FindByName("Play")->Find<Button>()->onClick.Add(world.Root(), [this](GameObject*) { ++played; });
    for (int i = 0; i < 2; ++i) world.Step(1);  // new controls take no clicks for a moment
  }
  Picture Frame() {
    graphics.BeginFrame();
    world.Step();
    graphics.EndFrame();
    return graphics.Read();
  }
  void Tap() {
    for (const auto phase : {Touch::Phase::Began, Touch::Phase::Ended}) {
      Input::InjectTouch(1, phase, {667, 375});
      Frame();
    }
    Frame();
  }
  void ShowWindow() {
    ImGui::SetNextWindowPos({500, 200});
    ImGui::SetNextWindowSize({334, 350});
    ImGui::SetNextWindowBgAlpha(0.5f);
    ImGui::Begin("Debug", nullptr, ImGuiWindowFlags_NoDecoration);
    pressed += ImGui::Button("Press", {318, 334});
    ImGui::End();
  }
};
}  // namespace

TEST_F(DebugPass_, DrawsOverTheGameAndBlocksItsInput) {
  const Picture without = Frame();
  Tap();
  EXPECT_EQ(played, 1);

  DebugPass::OnDraw().Add(world.Root(), [this] { ShowWindow(); });
  for (int i = 0; i < 3; ++i) Frame();  // the window needs a frame to take its size
  const Picture with = Frame();
  EXPECT_NE(with.At(505, 205), without.At(505, 205));
  EXPECT_EQ(with.At(495, 205), without.At(495, 205));
  EXPECT_EQ(Frame(), with);  // half transparent, but not drawn over itself
  const int drawCalls = graphics.counts.drawCalls;
  GameObject* const ground = panel->FindByName("Ground");
  ground->SetActive(false);
  EXPECT_NE(Frame().At(505, 375), with.At(505, 375)) << "changes behind the window should show at once";
  ground->SetActive(true);
  Frame();
  EXPECT_EQ(Frame(), with);
  EXPECT_EQ(drawCalls, 0) << "an unchanged game should not be drawn again";
  EXPECT_EQ(graphics.counts.drawCalls, 0);
  Tap();
  EXPECT_EQ(pressed, 1);
  EXPECT_EQ(played, 1);

  DebugPass::OnDraw().Clear();
  Input::InjectPointer({0, 0});
  Frame();
  EXPECT_EQ(Frame(), without);
  Tap();
  EXPECT_EQ(played, 2);
}

TEST_F(DebugPass_, TakesKeysWhileNothingIsDrawn) {
  DebugPass::OnDraw().Add(world.Root(), [this] { ShowWindow(); });
  Frame();
  world.onDraw.Clear();
  world.Step();
  PressKey(KeyCode::LeftShift);
  world.Step();
}

TEST_F(DebugPass_, GoesOnAfterAScreenThatThrew) {
  bool throws = true;
  DebugPass::OnDraw().Add(world.Root(), [&] {
    ImGui::Begin("Broken");
    if (std::exchange(throws, false)) throw std::runtime_error("a fault of the screen");
    ImGui::End();
    ++pressed;
  });
  Frame();
  Frame();
  EXPECT_EQ(pressed, 1);
  EXPECT_EQ(world.Errors(), 1);
}
#endif
