/*
 * Drives the profile screen against a test server as a player would, by clicking named objects and
 * stepping the world until the result shows. Each test creates a ShowProfileCommand for the local
 * player, a friend or a stranger's id, and Open waits until the equipment list has its data. The
 * tests then cover loading and reloading of lists, friendship, clubs, pictures and the ways the
 * screen closes. State that the screen reads from the session, such as a running game or a friend,
 * has to be set before it opens.
 */
#include "core/config/MobileConfigRepository.h"
#include "core/events/ApplicationEventManager.h"
#include "core/events/KeysOff.h"
#include "engine/device/AlbumPicker.h"
#include "engine/draw/Picture.h"
#include "engine/files/UserFiles.h"
#include "engine/ui/touch/PointerEvents.h"
#include "net/SignedInTest.h"
#include "net/errors/ErrorDialogPanel.h"
#include "net/transport/ClientSession.h"
#include "player/profile/ProfileStatsPanel.h"
#include "player/profile/ShowProfileCommand.h"
#include "shop/catalogue/Item.h"
#include "shop/catalogue/purchase/PurchaseFlowCommand.h"
#include "social/FriendRequestConfirmatonPanel.h"
#include "social/FriendsLogic.h"
#include "state/game/GameSession.h"
#include "state/game/session/PlayerGameSession.h"
#include "state/player/PlayerLogic.h"
#include "ui/dialogs/ConfirmPanel.h"

namespace {
struct Profile : SignedInTest {
  Ref<ShowProfileCommand> screen;

  void Open(const Ref<ShowProfileCommand>& profile) {
    screen = profile;
    screen->Run();
    // The panel exists before its equipment data arrives, so waiting for the panel alone would let
    // a test count rows too early.
    RunUntil([&] {
      const auto* lists = Find<ProfileStatsHistoryPanel>();
      return lists && !lists->needsEquipmentData;
    });
  }
  // A missing object counts as inactive, and so does one below an inactive parent.
  bool IsActive(const char* name) {
    const GameObject* object = world.Root()->FindByName(name);
    return object && object->IsActiveInTree();
  }
  void Click(const char* name) {
    GameObject* object = world.Root()->FindByName(name);
    // The assertion leaves only this method; the calling test runs on.
    ASSERT_TRUE(object && object->IsActiveInTree()) << name;
    // Tabs are toggles and have to change their value, which raising a click event alone would not
    // ensure.
    if (auto* toggle = object->Find<Toggle>()) {
      toggle->Click();
    } else {
      PointerEvents::Of(object)->onClick.Raise(object);
    }
  }
  // The list must exist, as the lookup isn't checked for null.
  std::size_t Rows(const char* list) { return world.Root()->FindByName(list)->Children().size(); }
};
}  // namespace

TEST_F(Profile, EachListIsFetchedOnce) {
  Open(ShowProfileCommand::Create(nullptr, PlayerLogic::CurrentPlayer()));
  EXPECT_GT(Rows("equipmentGrid"), 5U);
  const auto* list = world.Root()->FindByName("equipmentGridParent")->Find<ScrollView>();
  EXPECT_TRUE(list->IsInView(world.Root()->FindByName("equipmentGrid")->Children().front()))
      << "the first row should be visible in the first frame";
  // The second round revisits tabs whose lists are already there. A list filled again would show
  // in the row counts below, a repeated request in the call counts.
  for (int round = 0; round < 2; ++round) {
    Click("Tab_Stats");
    RunUntil([&] { return IsActive("statsPanelParent"); });
    Click("Tab_Scores");
    RunUntil([&] { return IsActive("scoreHistoryParent"); });
    Click("Tab_Awards");
    RunUntil([&] { return IsActive("awardPanelParent"); });
    Click("Tab_Equipment");
    RunUntil([&] { return IsActive("equipmentPanelParent"); });
  }
  EXPECT_EQ(Rows("statsGrid"), 6U);
  EXPECT_EQ(Rows("scoreHistoryGrid"), 5U);
  EXPECT_EQ(Rows("careerAwardsTable"), 9U);
  EXPECT_EQ(CallsOf("GetPlayerStats"), 5);
  EXPECT_EQ(CallsOf("GetScoreHistory"), 1);
  EXPECT_EQ(CallsOf("GetPlayerBadges"), 1);
}

TEST_F(Profile, FailedListIsRequestedAgain) {
  Open(ShowProfileCommand::Create(nullptr, PlayerLogic::CurrentPlayer()));
  const auto isChosen = [&](const char* tab) { return world.Root()->FindByName(tab)->Find<Toggle>()->Value(); };
  // The error hits the first request for the stats; the later click on the same tab succeeds.
  server.Fault("operation=GetPlayerStats&kind=errorCode&value=1");
  Click("Tab_Stats");
  RunUntil([&] { return Find<ErrorDialogPanel>(); });
  Click("Button2_2");
  // After the failure the screen must fall back to the tab that was open before, with its toggle
  // and panel in agreement.
  RunUntil([&] { return isChosen("Tab_Equipment"); });
  EXPECT_TRUE(IsActive("equipmentPanelParent"));
  // The failed attempt must not count as loaded, or the panel would stay empty here.
  Click("Tab_Stats");
  RunUntil([&] { return IsActive("statsPanelParent"); });
  EXPECT_EQ(Rows("statsGrid"), 6U);
}

TEST_F(Profile, ShowsTheStatsOfAClub) {
  Open(ShowProfileCommand::Create(nullptr, PlayerLogic::CurrentPlayer()));
  for (auto* row : world.Root()->FindAllInChildren<EquipmentProfileEntry>()) {
    if (row->zazUrazItem->itemCategory != ItemCategory::Drivers) continue;
    GameObject* const details = row->gameObject->FindByName("Button_View_Stats");
    // The button is found within its row and clicked directly, because each row may have one of
    // the same name and Click searches from the root.
    PointerEvents::Of(details)->onClick.Raise(details);
  }
  RunUntil([&] {
    return std::ranges::any_of(world.Root()->FindAllInChildren<Label>(),
                               [](const Label* label) { return label->Text() == "Forgiveness"; });
  });
}

TEST_F(Profile, ShowsPlaceholdersForANewPlayer) {
  Open(ShowProfileCommand::Create(nullptr, 1002));
  Click("Tab_Stats");
  RunUntil([&] { return IsActive("noStats"); });
  Click("Tab_Awards");
  RunUntil([&] { return IsActive("noAchievements"); });
}

TEST_F(Profile, ShowsBorrowedClubsInsteadOfTheBag) {
  const auto game = std::make_shared<GameSession>();
  game->setOfTheWeekId = "breeze";
  ClientSession::Instance().activeGameSession = game;
  Open(ShowProfileCommand::Create(nullptr, PlayerLogic::CurrentPlayer()));
  const auto& rows = world.Root()->FindByName("equipmentGrid")->Children();
  // Without rows the loop below would check nothing and still pass.
  ASSERT_FALSE(rows.empty());
  for (const auto& row : rows) {
    EXPECT_TRUE(row->Find<EquipmentProfileEntry>()->zazUrazItem->gameObjectId.starts_with("JEX_BREEZE"));
  }
}

TEST_F(Profile, LiveGameClosesTheProfileButWaitsForAPurchase) {
  const auto game = std::make_shared<GameSession>();
  // Two seats make this a game with several players, although both belong to the same one.
  for (int seat = 0; seat < 2; ++seat) {
    game->playerGameSessions.push_back(std::make_shared<PlayerGameSession>(PlayerLogic::CurrentPlayer()));
  }
  game->activePlayerGameSession = game->playerGameSessions.front();
  ClientSession::Instance().activeGameSession = game;
  // Holding this object blocks the back key and so stands for the pending purchase. It lives
  // outside the loop so that the first case can release it.
  std::optional<KeysOff> order;
  const auto dueShot = [&] { game->activeShotTimeoutExpirationUtc = SteadyNow() + TimeSpan::FromSeconds(4); };
  // Each limit counts in seconds from the end of the dialog timeout. The due shot comes last
  // because its expiry stays set on the shared game and would also close the profile in a later
  // case.
  const std::tuple<const char*, std::function<void()>, double> ends[] = {
      {"answered", [&] { order.reset(); }, 4}, {"never answered", [] {}, 13}, {"the shot is due", dueShot, 1}};
  for (const auto& [what, happens, longest] : ends) {
    SCOPED_TRACE(what);
    const auto profile = ShowProfileCommand::Create(nullptr, PlayerLogic::CurrentPlayer());
    profile->showResumeTimer = true;
    Open(profile);
    RunUntil([&] { return IsActive("timerObject"); });
    EXPECT_FALSE(IsActive("Button_Edit_Equipment")) << "the bag should not be editable during a game";
    // This also replaces the block left over from a case that never released it.
    order.emplace(KeysOff::Which::BackKey);
    // One second beyond the timeout, at which the profile would otherwise have closed.
    const double end = Clock::Time() + MobileConfigRepository::Vars().multiplayer.dialogTimeout + 1;
    RunUntil([&] { return Clock::Time() >= end; });
    EXPECT_TRUE(screen->IsRunning()) << "the profile should stay open while a purchase is pending";
    happens();
    RunUntil([&] { return !screen->IsRunning(); });
    EXPECT_LT(Clock::Time(), end + longest);
    // The next case opens its own profile, so this one has to go first.
    screen->Destroy();
  }
}

TEST_F(Profile, BalancesLeadToTheStore) {
  Open(ShowProfileCommand::Create(nullptr, PlayerLogic::CurrentPlayer()));
  Click("Button_Get_Coins");
  RunUntil([&] { return BaseCommand::FindCommand<PurchaseFlowCommand>(BaseCommand::Root()); });
}

TEST_F(Profile, OffersFriendshipAndBlockingForAStranger) {
  Open(ShowProfileCommand::Create(nullptr, 1002));
  EXPECT_FALSE(IsActive("Button_Edit_Equipment"));
  Click("Button_Friend_Block");
  RunUntil([&] { return IsActive("Button_Friend_UnBlock"); });
  // A blocked player can't be asked for friendship until the block is lifted.
  EXPECT_FALSE(IsActive("Button_Friend_Add"));
  Click("Button_Friend_UnBlock");
  RunUntil([&] { return IsActive("Button_Friend_Block"); });
  Click("Button_Friend_Add");
  RunUntil([&] { return Find<FriendRequestConfirmatonPanel>() != nullptr; });
  // The open request hides the button, so it can't be sent twice.
  EXPECT_FALSE(IsActive("Button_Friend_Add"));
  Click("ButtonClose");
  RunUntil([&] { return Find<FriendRequestConfirmatonPanel>() == nullptr; });
}

TEST_F(Profile, RemovingAFriendRequiresConfirmation) {
  const auto casey = std::make_shared<FriendData>();
  casey->userId = "6f1c2a52-0b1d-4f6e-9c3b-5a7d1e8f2b02";
  ClientSession::Instance().friends.push_back(casey);
  Open(ShowProfileCommand::Create(nullptr, casey->userId));
  // Cancel comes first. The check at the top of the second pass then proves that it left the
  // friendship alone.
  for (const char* answer : {"ButtonCancel", "ButtonRemove"}) {
    EXPECT_TRUE(FriendsLogic::IsFriend(casey->userId));
    Click("Button_Friend_Remove");
    RunUntil([&] { return Find<FriendRequestConfirmatonPanel>() != nullptr; });
    Click(answer);
    RunUntil([&] { return Find<FriendRequestConfirmatonPanel>() == nullptr; });
  }
  EXPECT_FALSE(FriendsLogic::IsFriend(casey->userId));
  EXPECT_TRUE(IsActive("Button_Friend_Add"));
}

TEST_F(Profile, OpenClubNeedsNoApprovalToJoin) {
  constexpr int nuala = 1310;
  Open(ShowProfileCommand::Create(nullptr, nuala));
  // If the player were in a club already, the final wait would be over at once and prove nothing.
  ASSERT_FALSE(PlayerLogic::InCountryClub());
  Click("Button_CC_Request");
  RunUntil([&] { return Find<ConfirmPanel>() != nullptr; });
  EXPECT_FALSE(IsActive("Button_CC_Request"));
  Click(Find<ConfirmPanel>()->gameObject->FindInChildren<Button>()->gameObject->name.c_str());
  RunUntil([&] { return PlayerLogic::InCountryClub(); });
}

// The first press cancels the list that is loading, the next one closes the screen.
TEST_F(Profile, CanBeLeftWhileTheListsLoad) {
  // Open isn't used here because it would wait for the very loading that is to be interrupted.
  screen = ShowProfileCommand::Create(nullptr, PlayerLogic::CurrentPlayer());
  screen->Run();
  RunUntil([&] { return Find<ProfileStatsPanel>() != nullptr; });
  // The condition presses the key at each check, so the number of presses needed isn't fixed.
  RunUntil([&] {
    ApplicationEventManager::PressBackKey();
    return !screen->IsRunning();
  });
}

TEST_F(Profile, ClosesWhenThePlayerDoesNotExist) {
  screen = ShowProfileCommand::Create(nullptr, 4711);
  screen->Run();
  // The screen may report the unknown id in a dialog or close by itself; both are accepted as long
  // as it ends.
  RunUntil([&] { return Find<ErrorDialogPanel>() || !screen->IsRunning(); });
  if (auto* dialog = Find<ErrorDialogPanel>())
    Click(dialog->gameObject->FindInChildren<Button>()->gameObject->name.c_str());
  RunUntil([&] { return !screen->IsRunning(); });
  EXPECT_EQ(Find<ProfileStatsPanel>(), nullptr);
}

TEST_F(Profile, UploadsOnlyReadablePictures) {
  Open(ShowProfileCommand::Create(nullptr, PlayerLogic::CurrentPlayer()));
  // A copy is needed, since the wait below compares it with the address after the upload.
  const std::string before = PlayerLogic::CurrentPlayer()->imageUrl;
  const auto png = Picture(64, 32, colors::White).EncodePng();
  const std::string holiday(reinterpret_cast<const char*>(png.data()), png.size());
  UserFiles::Write("holiday.png", holiday);
  // The choice holds for later picks too, so the second click on the photo button gets the same
  // path with its new content.
  AlbumPicker::ChooseFromNowOn(*UserFiles::PathOf("holiday.png"));
  Click("Button_Photo");
  // The new address alone isn't enough: the temporary picture must also have been cleaned up.
  RunUntil(
      [&] { return PlayerLogic::CurrentPlayer()->imageUrl != before && !UserFiles::Exists("jexProfileImage.png"); });
  EXPECT_EQ(UserFiles::Read("holiday.png"), holiday) << "the player's own file should not change";

  const std::string uploaded = PlayerLogic::CurrentPlayer()->imageUrl;
  // The same file now holds plain text, which must end in an error before the current picture is
  // replaced.
  UserFiles::Write("holiday.png", "no picture");
  Click("Button_Photo");
  RunUntil([&] { return Find<ErrorDialogPanel>() != nullptr; });
  EXPECT_EQ(PlayerLogic::CurrentPlayer()->imageUrl, uploaded);
}
