#pragma once
#include "engine/input/Input.h"
#include "engine/ui/UiCamera.h"
#include "engine/ui/controls/Toggle.h"
#include "engine/ui/scrolling/ScrollView.h"
#include "engine/ui/templates/PanelCheck.h"
#include "localserver/RawClient.h"
#include "menu/TopMainMenuCommand.h"
#include "shop/catalogue/ShoppingTest.h"
#include "tournaments/TournamentHomeDeepLink.h"

// The whole client, on the page of the club's tournaments.
struct ClubFlowTest : ShoppingTest {
  void OpenClubPage(const std::string& name = "Alex", const std::string& password = "larkclub5") {
    Arrive(name, password);
    TournamentHomeDeepLink link;
    link.type = TournamentHomeDeepLink::Category::CountryClub;
    Find<TopMainMenuCommand>()->DispatchDeepLink(std::make_shared<TournamentHomeDeepLink>(link));
    RunUntil([&] { return Seen("05_MenuButton_CC"); });
  }

  // Scrolls a list until the object is visible.
  void Reveal(const std::string& name) {
    SCOPED_TRACE("reveal " + name);
    RunUntil([&] { return Seen(name); });
    if (!HasFailure()) Seen(name)->FindInParents<ScrollView>()->Reveal(Seen(name));
  }

  // Drags one object onto another, slowly enough for a list to scroll at its edge.
  void Drag(const std::string& from, const std::string& to, double holdSeconds = 0) {
    SCOPED_TRACE("drag " + from + " to " + to);
    RunUntil([&] { return Seen(from) && Seen(to); });
    if (HasFailure()) return;
    const Vector2 start = PixelOf(from), end = PixelOf(to);
    Input::InjectTouch(0, Touch::Phase::Began, start);
    world.Step(0.02);
    for (double t = 0; t < holdSeconds; t += 0.02) world.Step(0.02);
    constexpr int steps = 8;
    for (int i = 1; i <= steps; ++i) {
      Input::InjectTouch(0, Touch::Phase::Moved, start + (end - start) * (float(i) / steps));
      world.Step(0.02);
    }
    if (whileDragging) std::exchange(whileDragging, nullptr)();
    Input::InjectTouch(0, Touch::Phase::Ended, end);
    for (int frame = 0; frame < 3; ++frame) world.Step(0.02);
  }
  std::function<void()> whileDragging;  // called once, before the next Drag() lets go

  void AwaitDialog() {
    RunUntil([&] { return Seen("Button1") || Seen("Button2_2"); });
  }
  void Look(const std::string& name) {
    Pass(2);
    Photograph("club-" + name);
    ExpectNoTextIsCut();
  }
  std::string EndPhase(const std::string& contest) {
    return server.Post(server.Http() + "/control/contest?name=" + contest, "").body;
  }

 private:
  Vector2 PixelOf(const std::string& name) {
    const auto corners = Seen(name)->Find<Widget>()->WorldCorners();
    return Vector2(UiCamera::FindForLayer(Seen(name)->layer)->WorldToScreen((corners[0] + corners[2]) * 0.5f));
  }
};
