#include "clubs/CCLogic.h"
#include "clubs/CountryClubCommand.h"
#include "clubs/home/CC_NavbarPanel.h"
#include "clubs/joining/CCAutoJoinHomeCommand.h"
#include "clubs/old/CountryClubInfoCommand.h"
#include "engine/device/AlbumPicker.h"
#include "engine/draw/Picture.h"
#include "engine/files/UserFiles.h"
#include "engine/input/PressKey.h"
#include "engine/ui/controls/TextInput.h"
#include "engine/ui/touch/UiInput.h"
#include "engine/web/WebTransfer.h"
#include "localserver/RawClient.h"
#include "menu/TopMainMenuCommand.h"
#include "menu/header/NavbarPanel.h"
#include "shop/catalogue/ShoppingTest.h"
#include "shop/catalogue/purchase/PurchaseFlowPanel.h"
#include "shop/store/browse/TopShopCommand.h"
#include "social/FriendsLogic.h"

namespace {
// The whole client, in a club's home.
struct ClubHome : ShoppingTest {
  void Open(const std::string& name, const std::string& password) {
    Arrive(name, password);
    Find<TopMainMenuCommand>()->DispatchDeepLink(std::make_shared<CountryClubsDeepLink>());
    for (;;) {  // The club's news comes first.
      RunUntil([&] { return Seen("LevelButton") || Seen("ButtonViewGoals"); });
      if (HasFailure() || Seen("LevelButton")) return;
      Click("ButtonClose");
    }
  }
  void OpenTool(const std::string& button, const std::string& shows) {
    Click(button);
    RunUntil([&] { return Seen(shows); });
  }
  void Say(const std::string& text) {
    RunUntil([&] { return Seen("ScreenKeyboard"); });
    Input::InjectText(text);
    world.Step();
    PressReturn();
  }
  void PressReturn() { PressKey(KeyCode::Return); }
};
}  // namespace

TEST_F(ClubHome, BackKeyReturnsFromTheStoreToTheClub) {
  Open("Alex", "larkclub5");
  Click("CustomBuilderButton");
  Await<TopShopCommand>();
  Pass(2);
  PressBack();
  Click("LevelButton");
}

// Members get no event for a new title, so the client has to ask for the permissions.
TEST_F(ClubHome, ShowsTheToolsOfThePlayersCurrentTitle) {
  server.NextReply("/countryclub/permissions/check", "<dictionary/>");  // a recruit's permissions
  Open("Alex", "larkclub5");
  OpenTool("ToolsButton", "LeaveClubButton");
  EXPECT_TRUE(Seen("ClubMessageButton"));
}

TEST_F(ClubHome, OnlyTheToolsWaitForThePlayersPermissions) {
  Open("Alex", "larkclub5");
  server.Fault("operation=/countryclub/permissions/check&kind=hold&times=0");
  const auto waitFor = [&](const char* name) {  // RunUntil() would also wait for the held replies
    for (const double begin = Clock::Time(); !Seen(name) && Clock::Time() < begin + 10;) {
      WebTransfer::Work(0.02);
      world.Step(0.02);
    }
    return Seen(name);
  };
  UiInput::Click(Seen("MembersButton"));
  EXPECT_TRUE(waitFor("ButtonXP"));
  UiInput::Click(Seen("ToolsButton"));
  UiInput::Click(waitFor("ButtonCancel"));
  EXPECT_TRUE(waitFor("LeaveClubButton"));
  server.Post(server.Http() + "/control/release", "");
}

TEST_F(ClubHome, ShowsInformationLevelsAndMembers) {
  Open("Alex", "larkclub5");
  for (const char* fact : {"Larkwater Links", "Marlow", " / 68", "2 / 4", "38 %"}) AwaitText(fact);
  EXPECT_FALSE(Seen("ClubRequestsButton"));
  Look("club-info");
  Click("LevelButton");
  AwaitText("Free putter pals");
  Look("club-levels");
  PressBack();

  Click("MembersButton");
  AwaitText("Okoro");
  Click("ButtonXP");
  EXPECT_LT(Seen("Marlow")->Find<Widget>()->WorldCorners()[0].y, Seen("ButtonXP")->Find<Widget>()->WorldCorners()[0].y);
  Click("ButtonPage");
  Look("club-members");
  Click("Marlow");
  RunUntil([&] { return !Seen("ButtonPage") && CountOf("Marlow"); });
  PressBack();
  RunUntil([&] { return Seen("ButtonPage"); });
}

TEST_F(ClubHome, OpensOtherClubsAndRecoversFromFailedTabs) {
  Open("Fenna", "tulips6");
  Click("ClubRequestsButton");
  AwaitText("Zeno");
  Look("club-requests");
  PressBack();
  RunUntil([&] { return Seen("SearchButton"); });
  Click("SearchButton");
  RunUntil([&] { return !Seen("HomeButton"); });
  Look("club-others");
  Click("MembersOnlyToggle");
  Pass(1);
  Type("searchInput", "tulip");
  Click("ButtonSearch");
  AwaitText("The Tulip Six");
  Click("ClubButton");  // the player's own club
  RunUntil([&] { return Seen("SearchButton"); });
  EXPECT_EQ(world.Root()->FindAllInChildren<CountryClubCommand>().size(), 1U);

  // If a tab can't be loaded, the club's information opens instead. If that fails, too, the club closes.
  server.Fault("kind=errorCode&value=1&times=9&operation=GetCountryClubInfo");
  Click("ToolsButton");
  CloseDialog();
  server.Post(server.Http() + "/control/clear", "");
  RunUntil([&] { return Seen("LevelButton"); });
  server.Fault("kind=errorCode&value=1&times=9&operation=GetCountryClubInfo");
  Click("MembersButton");
  CloseDialog();
  AwaitText("Willem");
  Click("HomeButton");
  CloseDialog();
  RunUntil([&] { return !Find<CountryClubCommand>(); });
}

TEST_F(ClubHome, ChatKeepsUnsentAndUnfinishedMessages) {
  Open("Alex", "larkclub5");
  RawClient percy(server);
  percy.SignIn("Percy", "member7");
  Click("ChatButton");
  AwaitText("The greens are fast");
  Click("ButtonMessageInput");
  Say("Who plays tonight?");
  AwaitText("Who plays tonight?");
  Look("club-chat");
  percy.Game(kGameServer, "PostCountryClubChatMessage", R"("Message":"I do, at eight.")");
  AwaitText("I do, at eight.");
  Pass(10);
  EXPECT_TRUE(CountOf("I do, at eight.") == 1 && CountOf("Who plays tonight?") == 1);

  // A message that can't be sent returns to the text field.
  server.Fault("kind=errorCode&value=1&times=9&operation=PostCountryClubChatMessage");
  Say("Then so do I.");
  Input::InjectText("See you ");
  Look("club-chat-failure");
  CloseDialog();
  Look("club-chat-back");
  server.Post(server.Http() + "/control/clear", "");
  Input::InjectText("there");
  world.Step();
  EXPECT_EQ(TextInput::Selected()->Value(), "See you there") << "an error dialog should not interrupt typing";
  TextInput::Selected()->SetValue("");
  RunUntil([] { return TextInput::Selected() && TextInput::Selected()->Value() == "Then so do I."; });
  PressReturn();
  AwaitText("Then so do I.");
  server.Fault("kind=drop&times=9&operation=PostCountryClubChatMessage");  // the message is sent, but the reply is lost
  Say("See you there.");
  CloseDialog();
  server.Post(server.Http() + "/control/clear", "");
  RunUntil([] { return TextInput::Selected() && TextInput::Selected()->Value() == "See you there."; });
  PressReturn();
  Pass(10);
  EXPECT_EQ(CountOf("See you there."), 1);

  // Two messages come back one after the other.
  server.Fault("kind=hold&operation=PostCountryClubChatMessage");
  server.Fault("kind=errorCode&value=1&times=9&operation=PostCountryClubChatMessage");
  for (const char* line : {"Percy?", "Anybody?"}) Say(line);
  server.Post(server.Http() + "/control/release", "");
  for (int failure = 0; failure < 2; ++failure) CloseDialog();
  server.Post(server.Http() + "/control/clear", "");
  const auto typed = [] { return TextInput::Selected() ? TextInput::Selected()->Value() : ""; };
  RunUntil([&] { return typed() == "Percy?"; });
  PressReturn();
  Input::InjectText("Hello");
  Pass(3);
  EXPECT_EQ(typed(), "Hello") << "a message that returns should not replace newly typed text";
  PressReturn();
  RunUntil([&] { return typed() == "Anybody?"; });
  PressReturn();
  AwaitText("Anybody?");
  PressReturn();  // an empty line closes the keyboard
  RunUntil([&] { return !Seen("ScreenKeyboard"); });

  Click("ButtonToggleChat");
  AwaitText("Chat disabled");
  Pass(1);
  const int asked = CallsOf("GetCountryClubChatMessages");
  percy.Game(kGameServer, "PostCountryClubChatMessage", R"("Message":"Anybody here?")");
  Pass(4);  // the chat polls every three seconds
  EXPECT_EQ(CallsOf("GetCountryClubChatMessages"), asked);
  Click("ButtonToggleChat");
  percy.Game(kGameServer, "PostCountryClubChatMessage", R"("Message":"Back again?")");
  AwaitText("Back again?");

  const int sent = CallsOf("PostCountryClubChatMessage");
  Click("ButtonMessageInput");
  Say("   ");
  RunUntil([&] { return !Seen("ScreenKeyboard"); });
  Pass(1);
  EXPECT_EQ(CallsOf("PostCountryClubChatMessage"), sent) << "a blank message should not be sent";

  // An unfinished message is kept, however the keyboard is closed.
  Click("ButtonMessageInput");
  RunUntil([&] { return Seen("ScreenKeyboard"); });
  Input::InjectText("Half a");
  world.Step();
  PressKey(KeyCode::Escape);
  RunUntil([&] { return !Seen("ScreenKeyboard"); });
  Click("ButtonMessageInput");
  RunUntil([] { return TextInput::Selected() && TextInput::Selected()->Value() == "Half a"; });
  Click("MembersButton");
  AwaitText("Okoro");
  EXPECT_FALSE(Seen("ScreenKeyboard"));
  Click("ChatButton");
  AwaitText("Back again?");
  Click("ButtonMessageInput");
  RunUntil([] { return TextInput::Selected() && TextInput::Selected()->Value() == "Half a"; });
  Click("ButtonHardCurrency");
  Await<PurchaseFlowPanel>();
  RunUntil([&] { return !Seen("ScreenKeyboard"); });
  PressBack();

  // Members get no event when they are removed.
  RawClient elsewhere(server);
  elsewhere.SignIn("Alex", "larkclub5");
  elsewhere.token = elsewhere.Store("/auth/token", "id=").body;
  ASSERT_EQ(elsewhere.Store("/countryclub/quit", "ignore=").status, 200);
  Click("ButtonMessageInput");
  Say(" goodbye");
  AwaitText("no longer a member");
  EXPECT_FALSE(Seen("ScreenKeyboard"));
}

// The screens must show the server's state, even if the player goes back during a request.
TEST_F(ClubHome, ShowsServerStateAfterGoingBackDuringARequest) {
  Open("Fenna", "tulips6");
  OpenTool("ToolsButton", "RanksButton");
  OpenTool("RanksButton", "ButtonPermissions");
  Click("ButtonChangeRank");
  PressBack();
  EXPECT_TRUE(!Seen("VeteranButton") && Seen("ButtonPermissions"));
  Click("ButtonChangeRank");
  GoBackDuring("/countryclub/member/1333/update", "VeteranButton");
  if (Seen("ButtonPermissions")) PressBack();
  OpenTool("RanksButton", "ButtonPermissions");
  EXPECT_EQ(CountOf("Recruit"), 0);
  PressBack();

  OpenTool("TransferOwnershipButton", "ButtonSelect");
  Click("ButtonSelect");
  GoBackDuring("/countryclub/transfer", "ButtonConfirm");
  RunUntil([&] { return Seen("LeaveClubButton"); });
  EXPECT_FALSE(Seen("RanksButton"));

  GoBackDuring("GetCountryClubMembers", "MembersButton");
  EXPECT_TRUE(Seen("ButtonPage") || !Find<CountryClubCommand>());
}

TEST_F(ClubHome, LostReplyToAnOwnershipTransferShowsAnError) {
  Open("Fenna", "tulips6");
  OpenTool("ToolsButton", "TransferOwnershipButton");
  OpenTool("TransferOwnershipButton", "ButtonSelect");
  server.Fault("kind=drop&operation=/countryclub/transfer");
  Click("ButtonSelect");
  Click("ButtonConfirm");
  AwaitText("No answer from the server");
  CloseDialog();
  RunUntil([&] { return Seen("LeaveClubButton"); });
  EXPECT_FALSE(Seen("RanksButton"));
}

TEST_F(ClubHome, LetsAMemberLeave) {
  Open("Percy", "member7");
  OpenTool("ToolsButton", "LeaveClubButton");
  EXPECT_FALSE(Seen("InviteFriendsButton") || Seen("ClubMessageButton") || Seen("CloseClubButton"));
  Look("club-tools-member");
  server.Fault("kind=apiError&value=CountryClub_AccessDenied&operation=/countryclub/quit");
  Click("LeaveClubButton");
  Click("ButtonConfirm");
  CloseDialog();
  EXPECT_TRUE(CCLogic::IsInClub() && Seen("LeaveClubButton"));
  server.Fault("kind=drop&operation=/countryclub/quit");  // The answer gets lost.
  Click("LeaveClubButton");
  Click("ButtonConfirm");
  RunUntil([&] { return !Find<CountryClubCommand>(); });
  EXPECT_FALSE(CCLogic::IsInClub());
}

// Members get no event when they are removed or the club is closed. The client notices by refused requests.
struct LostClub : ClubHome, testing::WithParamInterface<std::pair<const char*, const char*>> {};
TEST_P(LostClub, FormerMemberSeesANoticeAndTheClubSearch) {
  Open("Percy", "member7");
  RawClient elsewhere(server);
  elsewhere.SignIn("Percy", "member7");
  elsewhere.token = elsewhere.Store("/auth/token", "id=").body;
  ASSERT_EQ(elsewhere.Store("/countryclub/quit", "ignore=").status, 200);
  const auto [tab, refused] = GetParam();
  if (*refused) server.Fault("kind=errorCode&value=1&times=0&operation=" + std::string(refused));
  Click(tab);
  AwaitText("no longer a member");
  Look("club-removed");
  PressBack();
  RunUntil([&] { return Find<CCAutoJoinHomeCommand>(); });
  EXPECT_FALSE(CCLogic::IsInClub());
}
INSTANTIATE_TEST_SUITE_P(, LostClub,
                         testing::Values(std::pair("MembersButton", ""), std::pair("LeaderboardsButton", ""),
                                         std::pair("ChatButton", ""), std::pair("EventsButton", "GetCountryClubInfo")));

TEST_F(ClubHome, OwnerCanUseAllTools) {
  Open("Fenna", "tulips6");
  OpenTool("ToolsButton", "ClubMessageButton");
  Look("club-tools");

  OpenTool("ClubMessageButton", "MessageInput");
  server.Fault("kind=apiError&value=CountryClub_SettingInvalid&operation=/countryclub/309/message");
  Type("MessageInput", "Tonight at eight!");
  Click("ButtonSave");
  CloseDialog();
  Look("club-message");
  Click("ButtonSave");
  RunUntil([&] { return !Seen("MessageInput"); });

  OpenTool("RecruitingPrefsButton", "NoEntryToggle");
  Click("NoEntryToggle");
  Look("club-recruiting");
  Click("ButtonSave");
  RunUntil([&] { return !Seen("NoEntryToggle"); });

  OpenTool("RanksButton", "ButtonPermissions");
  Look("club-ranks");
  Click("ButtonChangeRank");
  Look("club-title");
  Click("VeteranButton");
  RunUntil([&] { return CountOf("Recruit") == 0; });
  Click("ButtonRemove");
  Look("club-remove");
  server.Fault("kind=drop&operation=/countryclub/member/1333/remove");
  Click("ButtonConfirm");
  RunUntil([&] { return CountOf("Willem") == 0; });
  Click("ButtonPermissions");
  Click("Recruit");
  Look("club-permissions");
  Click("ButtonClose");
  RunUntil([&] { return !Seen("ButtonPermissions") && Sent("settings/permissions") == 1; });

  OpenTool("UpdateAppearanceButton", "UploadButton");
  Click("BannerButton");
  Look("club-appearance");
  Click("ButtonSave");
  RunUntil([&] { return Seen("TransferOwnershipButton"); });
  EXPECT_EQ(Sent("309/logo"), 1);
  EXPECT_THAT(server.Log(), testing::HasSubstr("selectedHeader"));
  EXPECT_THAT(server.Log(), testing::Not(testing::HasSubstr("selectedLogo")));

  OpenTool("UpdateAppearanceButton", "UploadButton");
  const auto png = Picture(64, 32, Color(1, 0, 0, 1)).EncodePng();
  UserFiles::Write("crest.png", {reinterpret_cast<const char*>(png.data()), png.size()});
  AlbumPicker::ChooseFromNowOn(*UserFiles::PathOf("crest.png"));
  server.NextReply("/images/countryclub/309/logo",
                   "<GoogleSafeSearchResponse><Result>Rejected</Result></GoogleSafeSearchResponse>");
  Click("UploadButton");
  AwaitText("This picture isn’t allowed here");
  CloseDialog();
  OpenTool("UpdateAppearanceButton", "UploadButton");
  Click("UploadButton");
  RunUntil([&] { return Seen("TransferOwnershipButton"); });

  OpenTool("TransferOwnershipButton", "ButtonSelect");
  Look("club-transfer");
  Click("ButtonSelect");
  Look("club-transfer-ask");
  Click("ButtonConfirm");
  RunUntil([&] { return Seen("LeaveClubButton"); });
  EXPECT_FALSE(Seen("CloseClubButton") || Seen("RanksButton"));
  EXPECT_TRUE(Seen("ClubMessageButton"));  // the former owner is a director now

  Click("HomeButton");
  AwaitText("Tonight at eight!");
  EXPECT_TRUE(CountOf("5 / 6"));
  Look("club-own-crest");
}

// ---- The older screen, opened only from the search's table

TEST_F(ClubHome, OlderScreenShowsNewsBenefitsAndMembers) {
  Arrive("Alex", "larkclub5");
  const auto clubBar = CreateCC_NavbarPanel();
  const auto mainBar = CreateNavbarPanel();
  const auto screen = CountryClubInfoCommand::Create(Find<TopMainMenuCommand>(), 302, clubBar, mainBar,
                                                     CountryClubInfoCommand::InitDisplay::Normal);
  Find<TopMainMenuCommand>()->Suspend();
  screen->Run();
  AwaitText("Gullhaven Society");
  EXPECT_FALSE(Seen("ButtonTools") || Seen("ButtonNews"));
  Look("club-old-other");
  screen->HandleBack();
  AwaitEnd(screen);
  screen->Destroy();

  const auto own = CountryClubInfoCommand::Create(Find<TopMainMenuCommand>(), std::nullopt, clubBar, mainBar,
                                                  CountryClubInfoCommand::InitDisplay::Normal);
  own->Run();
  AwaitText("Larkwater Links");
  Click("Button_Gift_Member");
  AwaitText("Active members: 2");  // not counting Alex
  Look("club-old-gift");
  PressBack();
  Click("ButtonNews");
  AwaitText("The greens are fast");
  Look("club-old-news");
  Click("ButtonBenefits");
  AwaitText("Free putter pals");
  Look("club-old-benefits");
  Click("ButtonMembers");
  AwaitText("Okoro");
  Look("club-old-members");
  FriendsLogic::AddBlockedPlayer("6f1c2a52-0b1d-4f6e-9c3b-5a7d1e8f2c01");
  Click("ButtonNews");
  Look("club-old-blocked");
  EXPECT_TRUE(CountOf("The greens are fast") && !CountOf("Two under par"))
      << "only blocked players' messages should be hidden";
  Click("ButtonTools");
  Look("club-old-tools");
  Click("ButtonLeaderboards");
  Click("ButtonLevel");
  Click("Fjordside Putters");
  RunUntil([&] { return !Seen("ButtonTools"); });
  own->HandleBack();
  RunUntil([&] { return Seen("ButtonClubXP"); });
  Look("club-old-board");
  own->HandleBack();
  AwaitEnd(own);
}
