#include "clubs/CountryClubCommand.h"
#include "engine/ui/Label.h"
#include "menu/TopMainMenuCommand.h"
#include "shop/catalogue/ShoppingTest.h"

namespace {
// The whole client, in a club's home.
struct ClubHome : ShoppingTest {
  void Open(const std::string& name, const std::string& password) {
    Arrive(name, password);
    Find<TopMainMenuCommand>()->DispatchDeepLink(std::make_shared<CountryClubsDeepLink>());
    for (;;) {  // News of the club come first.
      RunUntil([&] { return Seen("LevelButton") || Seen("ButtonViewGoals"); });
      if (HasFailure() || Seen("LevelButton")) return;
      Click("ButtonClose");
    }
  }
  bool Reads(const std::string& text) {
    return std::ranges::any_of(world.Root()->FindAllInChildren<Label>(), [&](const Label* label) {
      return label->Text().find(text) != std::string::npos && label->AlphaOnScreen() > 0;
    });
  }
  void AwaitText(const std::string& text) {
    SCOPED_TRACE(text);
    RunUntil([&] { return Reads(text); });
  }
};
}  // namespace

TEST_F(ClubHome, OfADirector) {
  Open("Alex", "larkclub5");
  Look("club-info");
  Click("LevelButton");
  Look("club-levels");
  PressBack();
  Click("MembersButton");
  AwaitText("Okoro");
  Look("club-members");
  Click("ButtonPage");
  Look("club-members-2");
  Click("ChatButton");
  AwaitText("The greens are fast");
  Look("club-chat");
}

TEST_F(ClubHome, OfAnOwner) {
  Open("Fenna", "tulips6");
  Look("club-owner-info");
  Click("ToolsButton");
  RunUntil([&] { return Seen("RanksButton"); });
  Look("club-tools");
  Click("ClubMessageButton");
  RunUntil([&] { return Seen("MessageInput"); });
  Look("club-message");
  PressBack();
  Click("RecruitingPrefsButton");
  RunUntil([&] { return Seen("MessageInput"); });
  Look("club-recruiting");
  PressBack();
  Click("RanksButton");
  RunUntil([&] { return Seen("ButtonPermissions"); });
  Look("club-ranks");
  Click("ButtonPermissions");
  Look("club-permissions");
  PressBack();
  Click("TransferOwnershipButton");
  RunUntil([&] { return Seen("ButtonSelect"); });
  Look("club-transfer");
  Click("ButtonSelect");
  Look("club-transfer-ask");
}
