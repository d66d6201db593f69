/*
 * Helps promotion tests read the visible screen, photograph views, get past notices and pack
 * openings, and compare balances. The waiting methods run the client until a text, command or
 * panel appears or goes, and some click the buttons that are in the way. ExpectBalance also has
 * the profile loaded anew, so a prize that just the client has counted doesn't pass.
 */
#pragma once
#include "engine/data/Format.h"
#include "engine/ui/templates/PanelCheck.h"
#include "engine/ui/touch/UiInput.h"
#include "player/LoadProfileCommand.h"
#include "shop/checkout/CheckoutTest.h"
#include "shop/gear/packs/MultiPackOpeningCommand.h"
#include "shop/promotions/spender/TieredSpenderAwardPanel.h"
#include "state/player/PlayerLogic.h"

struct PromotionsTest : CheckoutTest {
  // Matches any part of a label's text, so "1 spin" is also found in "11 spins". Labels that have
  // faded out completely don't count.
  bool Reads(const std::string& text) {
    return std::ranges::any_of(world.Root()->FindAllInChildren<Label>(), [&](const Label* label) {
      return label->Text().find(text) != std::string::npos && label->AlphaOnScreen() > 0;
    });
  }
  void AwaitText(const std::string& text) {
    SCOPED_TRACE(text);
    // A deadline of its own lets the wait end early and list the labels, hidden ones included,
    // which shows what appeared instead of the text.
    const auto isOver = BeginTimeout(0.5);
    RunUntil([&] { return Reads(text) || isOver(); });
    if (HasFailure() || Reads(text)) return;
    std::string shown;
    for (const Label* label : world.Root()->FindAllInChildren<Label>()) shown += label->Text() + " | ";
    ADD_FAILURE() << "The screen says: " << shown;
  }
  // The panel catalogue doesn't include views and cards, so their texts and buttons are checked here.
  void Look(const std::string& name, GameObject* view) {
    Pass(0.6);
    Photograph(name);
    if (view) EXPECT_THAT(CheckPanel(view), testing::IsEmpty()) << name;
  }
  // Signs in as Jordan, and closes all notices before the award.
  void ReachJordansSpenderAward() {
    server.NextReply("/tournamentresults/player/top", "<PlayerTournamentResult/>");  // no tournament notice comes first
    StartClient("Jordan", "returns8");
    RunToHome();
    // Notices may come in any order or not at all, so every pass clicks whichever of these buttons
    // is visible until the award appears.
    RunUntil([&] {
      for (const char* news : {"Button_Dynamic_Left", "ButtonCancel", "Button_Collect", "ButtonContinue",
                               "ButtonContinue2", "ButtonClose"}) {
        if (GameObject* button = Seen(news)) UiInput::Click(button);
      }
      return Find<TieredSpenderAwardPanel>();
    });
  }
  void TapThroughPackOpening() {
    Await<MultiPackOpeningCommand>();
    RunUntil([&] {
      if (GameObject* button = Seen("ButtonGeneric")) UiInput::Click(button);
      return !Find<MultiPackOpeningCommand>();
    });
  }
  // Checks the client's balance now, and again after a reload.
  void ExpectBalance(std::int64_t coins, int credits) {
    const auto expect = [&](const char* when) {
      EXPECT_EQ(Me().coins, coins) << when;
      EXPECT_EQ(Me().credits, credits) << when;
    };
    expect("at once");
    const auto reload = LoadProfileCommand::Create(nullptr);
    reload->Run();
    RunUntil([&] { return !reload->IsRunning(); });
    expect("on the server");
  }
};
