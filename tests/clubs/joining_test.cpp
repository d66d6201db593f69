#include "clubs/CCLogic.h"
#include "clubs/CountryClubDeepLinks.h"
#include "clubs/goals/CCHomeGoalsPanel.h"
#include "clubs/joining/CCAutoJoinHomePanel.h"
#include "clubs/joining/CC_ClubInvitationEntry.h"
#include "clubs/joining/pictures/CC_LogoEntry.h"
#include "clubs/joining/search/CC_SearchPanel.h"
#include "core/events/ApplicationEventManager.h"
#include "engine/device/AlbumPicker.h"
#include "engine/draw/Picture.h"
#include "engine/files/UserFiles.h"
#include "localserver/OtherClient.h"
#include "localserver/RawClient.h"
#include "menu/TopMainMenuCommand.h"
#include "net/api/clubs/GetCountryClubInfoRequest.h"
#include "net/api/players/GetProfileRequest.h"
#include "shop/catalogue/ShoppingTest.h"
#include "social/friends/FriendEntry.h"

namespace {
// The whole client, looking for a club.
struct JoiningAClub : ShoppingTest {
  void OpenFinder(const std::string& name = "Robin", const std::string& password = "green18") {
    Arrive(name, password);
    Click("ButtonCountryClubs");
    AwaitClubs();
  }
  void AwaitClubs() {
    RunUntil([&] { return Seen("ClubButton"); });
  }
  std::vector<std::string> Clubs() {  // from top to bottom
    std::vector<std::pair<float, std::string>> rows;
    for (const auto* row : world.Root()->FindAllInChildren<CC_AutoJoinClubEntry>()) {
      if (row->gameObject->IsActiveInTree()) {
        rows.emplace_back(-row->gameObject->Find<Widget>()->WorldCorners()[0].y, row->club->name);
      }
    }
    std::ranges::sort(rows);
    std::vector<std::string> names;
    for (const auto& row : rows) names.push_back(row.second);
    return names;
  }
  void Search(const std::string& text) {
    const int before = Sent("countryclubs/find");
    Type("searchInput", text);
    Click("ButtonSearch");
    RunUntil([&] { return Sent("countryclubs/find") > before && !Seen("LoadingPanel"); });
    Pass(1);
  }
  void OpenTable() {  // by the menu's offer
    Arrive();
    const auto offer = std::make_shared<CountryClubsDeepLink>();
    offer->clubRental = true;
    Find<TopMainMenuCommand>()->DispatchDeepLink(offer);
    RunUntil([&] { return Seen("0000_ResultEntry"); });
  }
  void AwaitClubHome(const std::string& name) {  // and closes the welcome
    RunUntil([&] { return Seen("LevelButton") && Seen("ButtonConfirm"); });
    Click("ButtonConfirm");
    ExpectClub(name);
  }
  // Checks the club on the client and the server; "" for none.
  void ExpectClub(const std::string& name) {
    if (HasFailure()) return;
    EXPECT_EQ(CCLogic::GetClubPublicName(), name);
    const auto profile = New<GetProfileRequest>(Me().userId);
    Send(profile);
    ASSERT_TRUE(profile->response) << profile->debugMessage;
    EXPECT_EQ(profile->response->csCountryClubId.value_or(0), CCLogic::GetClubId());
    EXPECT_EQ(profile->response->countryClub, name);
  }
  std::int32_t CountMembers() {  // of the player's club
    const auto club = New<GetCountryClubInfoRequest>(CCLogic::GetClubId());
    Send(club);
    return club->response ? club->response->currentMemberCount : 0;
  }
  void Refuse(const std::string& call, const std::string& why) {
    server.Fault("kind=apiError&value=" + why + "&operation=" + call);
  }
};

// ---- Two clients
TEST_F(JoiningAClub, InvitedFriendCanJoinAndLeave) {
  server.Post(server.Http() + "/control/bots?mood=off", "");
  OpenFinder();
  Click("CreateClubButton");
  Type("NameField", "Birdie Parade");
  Click("PurchaseButton");
  Click("ContinueButton");
  AwaitText("Friends without a club");
  const auto invite = [&] {
    for (const auto* row : world.Root()->FindAllInChildren<FriendEntry>()) {
      if (row->friendData && row->friendData->username == "Drew") row->addFriendButton->gameObject->name = "InviteDrew";
    }
    return Seen("InviteDrew") != nullptr;
  };
  RunUntil(invite);
  Click("InviteDrew");
  RunUntil([&] { return Sent("invitation/send") == 1; });
  Click("ContinueButton");
  AwaitClubHome("Birdie Parade");

  serverKeepsPace = false;  // The other client is a process with its own clock.
  OtherClient drew(server, "JoiningAClub.DISABLED_Drew");
  RunUntil([&] { return drew.HasEnded(); });
  EXPECT_TRUE(drew.HasSucceeded());
  EXPECT_EQ(CountMembers(), 1);
  ExpectClub("Birdie Parade");
}

TEST_F(JoiningAClub, DISABLED_Drew) {
  if (!std::getenv("RUNNING_SERVER")) GTEST_SKIP() << "only joins the other client's club";
  const auto leave = [&] {
    Click("ToolsButton");
    Click("LeaveClubButton");
    Click("ButtonConfirm");
    RunUntil([&] { return Seen("ButtonCountryClubs"); });
    ExpectClub("");
  };
  OpenFinder("Drew", "almost15");
  Click("ManageRequestsButton");
  AwaitText("Birdie Parade");
  Click("JoinButton");
  AwaitClubHome("Birdie Parade");
  EXPECT_EQ(CountMembers(), 2);
  leave();

  Click("ButtonCountryClubs");
  AwaitClubs();
  Search("larkwater");
  Click("RequestJoinButton");
  Click("ButtonConfirm");
  ExpectClub("");
  Click("ButtonBack");
  RunUntil([&] { return Seen("ButtonCountryClubs"); });
  server.LetTimePass(301);  // by then the owner has accepted the request
  Click("ButtonCountryClubs");
  AwaitClubHome("Larkwater Links");
  leave();
}

// ---- The finder
TEST_F(JoiningAClub, ClubsAreSortedSearchedAndJoined) {
  OpenFinder();
  const auto asTheyCame = Clubs();
  ASSERT_GE(asTheyCame.size(), 5u);
  Click("LevelSortButton");
  Pass(0.5);
  const auto fromTheLowest = Clubs();
  EXPECT_EQ(fromTheLowest.back(), "Fjordside Putters");
  Click("LevelSortButton");
  Pass(0.5);
  EXPECT_EQ(Clubs().front(), "Fjordside Putters");
  Click("LevelSortButton");
  Pass(0.5);
  EXPECT_EQ(Clubs(), asTheyCame);

  Search("putters");
  EXPECT_EQ(Clubs(), std::vector<std::string>{"Fjordside Putters"});
  Search("tulip");
  EXPECT_TRUE(Clubs().empty()) << "a full club should not be found";
  Search("nobody");
  EXPECT_TRUE(Clubs().empty() && CountOf("No club found") == 1);
  Search("nobody either");
  EXPECT_EQ(CountOf("No club found"), 1);
  Look("clubs-none");
  Click("SearchXButton");
  AwaitClubs();
  EXPECT_EQ(Clubs(), asTheyCame);
  EXPECT_EQ(CountOf("No club found"), 0);

  // The club no longer takes members, so the finder stays open.
  Refuse("/countryclub/303/join", "CountryClub_AccessDenied");
  Click("JoinButton");
  CloseDialog();
  EXPECT_FALSE(CCLogic::IsInClub());
  // The server's reply counts, not what the club's row has promised.
  server.NextReply("/countryclub/303/join", "Requested");
  Click("JoinButton");
  AwaitText("Your request is on its way");
  Click("ButtonConfirm");
  EXPECT_FALSE(CCLogic::IsInClub());

  // By now the club has accepted the player.
  Click("ChooseForMeButton1");
  AwaitText("You are in a club already");
  CloseDialog();
  AwaitClubHome("Fjordside Putters");
}

TEST_F(JoiningAClub, RequestStaysWhenItsWithdrawalFails) {
  OpenFinder();
  Search("larkwater");
  Click("RequestJoinButton");
  Click("ButtonConfirm");
  AwaitText("Waiting");
  Look("clubs-asked");
  EXPECT_FALSE(Seen("RequestJoinButton"));
  Click("ManageRequestsButton");
  AwaitText("You have asked these clubs");
  server.Fault("kind=errorCode&value=1&operation=AcceptCountryClubInvitation");
  Click("CancelRequestButton");
  CloseDialog();
  EXPECT_TRUE(Seen("CancelRequestButton"));
  Click("CancelRequestButton");
  AwaitText("No invitations yet");
  Look("clubs-requests-none");
  PressBack();
  AwaitText("Larkwater Links");
  RunUntil([&] { return Seen("RequestJoinButton"); });

  // The answer gets lost, but the club has taken the player.
  server.Fault("kind=drop&operation=/countryclub/autojoin");
  Click("ChooseForMeButton1");
  CloseDialog();
  AwaitClubHome("Gullhaven Society");
}

TEST_F(JoiningAClub, InvitationsComeAndGoWhileTheListIsOpen) {
  OpenFinder();
  Click("ManageRequestsButton");
  AwaitText("No invitations yet");
  RawClient alex(server), fenna(server);
  const auto invite = [&](RawClient& officer, const std::string& name, const std::string& password) {
    officer.SignIn(name, password);
    officer.token = officer.Store("/auth/token", "id=").body;
    officer.Store("/countryclub/invitation/send", "inviteeCsUserId=" + std::to_string(Me().csUserId));
  };
  invite(alex, "Alex", "larkclub5");
  invite(fenna, "Fenna", "tulips6");
  const auto clubs = [&] {
    std::map<std::string, std::string> ids;
    for (const auto* row : world.Root()->FindAllInChildren<CC_ClubInvitationEntry>()) {
      if (!row->clubName.empty()) ids[row->clubName] = ToText(row->inviteCode);
    }
    return ids;
  };
  RunUntil([&] { return clubs().size() == 2; });

  // One invitation is withdrawn while a dialog asks about the other.
  Click("DenyButton");
  AwaitText("Turn this invitation down?");
  const std::string withdrawn = clubs()["The Tulip Six"];
  fenna.Game(kGameServer, "AcceptCountryClubInvitation", R"("InvitationCode":")" + withdrawn + R"(","IsAccepted":"0")");
  RunUntil([&] { return clubs().size() == 1; });
  Click("ButtonCancel");
  EXPECT_TRUE(clubs().contains("Larkwater Links"));
  Click("JoinButton");  // the only invitation, so no dialog asks
  AwaitClubHome("Larkwater Links");
  EXPECT_TRUE(Seen("ButtonPlayClashEvent")) << "the club should take part in the clash";
}

// ---- The table of all clubs
TEST_F(JoiningAClub, MembersToolsAppearAfterJoiningFromTheTable) {
  OpenTable();
  Search("Vento");
  Click("0000_ResultEntry");
  Click("ButtonRequestMembership");
  AwaitText("You are in!");
  Click("ButtonConfirm");
  RunUntil([&] { return CCLogic::IsInClub() && Seen("ButtonTools"); });
  Click("ButtonNews");
  Click("ButtonMessageInput");
  RunUntil([&] { return Seen("ScreenKeyboard"); });
  Click("ButtonMembers");
  RunUntil([&] { return Seen("Robin") && !Seen("ScreenKeyboard"); });
  Click("ButtonTools");
  Look("clubs-joined-tools");
  Click("ButtonSearch");  // other clubs
  Click("0000_ResultEntry");
  Click("ButtonTournaments");
  RunUntil([&] { return Seen("05_MenuButton_CC"); });
  Look("clubs-joined-tournaments");
}

TEST_F(JoiningAClub, WithdrawnRequestCanBeSentAgain) {
  OpenTable();
  RawClient alex(server);
  alex.SignIn("Alex", "larkclub5");
  alex.token = alex.Store("/auth/token", "id=").body;
  alex.Store("/countryclub/invitation/send", "inviteeCsUserId=" + std::to_string(Me().csUserId));
  RunUntil([] { return CCLogic::CCInvitationsCount() > 0; });
  Search("Les Pins");
  Click("0000_ResultEntry");
  Click("ButtonRequestMembership");
  Click("ButtonConfirm");
  Pass(1);
  EXPECT_FALSE(Seen("ButtonRequestMembership"));
  Click("Button_CC_Invite");
  Click("CancelRequestButton");
  RunUntil([&] { return !Seen("CancelRequestButton"); });
  PressBack();
  RunUntil([&] { return Seen("ButtonRequestMembership"); });

  Click("ButtonRequestMembership");
  Click("ButtonConfirm");
  Pass(1);
  Click("Button_CC_Invite");
  RunUntil([&] { return Seen("CancelRequestButton"); });
  const int before = Sent("playerpending");
  server.Fault("operation=/countryclub/invitations/playerpending&kind=apiError&value=Unknown");
  PressBack();
  RunUntil([&] { return Sent("playerpending") > before; });
  Pass(1);
  EXPECT_FALSE(Seen("ButtonRequestMembership")) << "a request should stay pending when the list fails to load";
}

TEST_F(JoiningAClub, TableSortsAndFiltersAllClubs) {
  OpenTable();
  const auto column = [&](auto fact) {
    std::vector<std::decay_t<decltype(std::invoke(fact, std::declval<CountryClubSearchData>()))>> facts;
    for (const auto* row : world.Root()->FindAllInChildren<CC_ClubEntry>())
      facts.push_back(std::invoke(fact, row->club));
    return facts;
  };
  const auto isSorted = [&](auto fact) { return std::ranges::is_sorted(column(fact)); };
  EXPECT_GE(column(&CountryClubSearchData::name).size(), 10u);
  for (const auto* row : world.Root()->FindAllInChildren<CC_ClubEntry>()) {
    EXPECT_LT(row->club.currentMemberCount, row->club.maxMemberCount)
        << row->club.name << " should have room for new members";
  }
  Click("ButtonLevel");
  Pass(0.5);
  EXPECT_FALSE(isSorted(&CountryClubSearchData::level));
  Click("ButtonLevel");
  Pass(0.5);
  EXPECT_TRUE(isSorted(&CountryClubSearchData::level));
  Look("clubs-table");

  Click("ButtonSortCountry");
  for (const auto* label : world.Root()->FindAllInChildren<Label>()) {
    if (label->Text() == "ALBANIA") label->gameObject->FindInParents<Button>()->gameObject->name = "Albania";
  }
  Look("clubs-countries");
  Click("Albania");
  AwaitText("No club found");
  EXPECT_TRUE(column(&CountryClubSearchData::name).empty());
  Look("clubs-table-none");
  Find<CC_SearchPanel>()->SetCountry("BRAZIL");
  Type("searchInput", "v");  // The same search isn't sent twice.
  Click("ButtonSearch");
  RunUntil([&] { return column(&CountryClubSearchData::name) == std::vector<std::string>{"Vento Sul"}; });

  Click("0000_ResultEntry");
  RunUntil([&] { return !Seen("0000_ResultEntry"); });
  Look("clubs-information");
  PressBack();
  Click("0000_ResultEntry");
  Click("ButtonRequestMembership");
  AwaitText("You are in!");
  Click("ButtonConfirm");
  RunUntil([&] { return CCLogic::IsInClub() && !Seen("ButtonRequestMembership"); });
  PressBack();
  AwaitClubHome("Vento Sul");

  // This club takes no part in the clash.
  Click("GoalsButton");
  Click("ButtonClose");
  const auto goals = world.Root()->FindAllInChildren<CCGoalsProgressEntry>();
  const auto clash = std::ranges::find(goals, "DAILY_CLASH_ROUNDS", [](const auto* row) { return row->goal.goalType; });
  ASSERT_NE(clash, goals.end());
  Click("ButtonGo", (*clash)->gameObject);
  AwaitText("This event is over. A new one is never far away!");
  Look("clubs-no-clash");
}

// ---- Officers
TEST_F(JoiningAClub, AFullClubLetsNobodyIn) {
  Arrive("Fenna", "tulips6");
  Click("ButtonCountryClubs");
  Click("ClubRequestsButton");
  AwaitText("Zeno");
  const std::string zeno = world.Root()->FindAllInChildren<FriendEntry>().front()->friendData->userId;
  Click("ApproveRequestButton_" + zeno);
  AwaitText("Your club is full");
  Look("clubs-full");
  Click("ButtonCancel");
  server.Fault("kind=errorCode&value=1&operation=AcceptCountryClubInvitation");
  Click("DenyRequestButton_" + zeno);
  CloseDialog();
  EXPECT_EQ(CountOf("Zeno"), 1);

  // Requests come and go while the list is open.
  RawClient robin(server);
  robin.SignIn("Robin", "green18");
  robin.token = robin.Store("/auth/token", "id=").body;
  robin.Store("/countryclub/309/join", "countryClubId=309");
  AwaitText("Robin");
  const auto own = robin.Store("/countryclub/invitations/playerpending", "ignore=1").body;
  const std::string id = own.substr(own.find("<Id>") + 4, 36);
  robin.Game(kGameServer, "AcceptCountryClubInvitation", R"("InvitationCode":")" + id + R"(","IsAccepted":"0")");
  RunUntil([&] { return CountOf("Robin") == 0; });
  EXPECT_EQ(CountOf("Zeno"), 1);

  // The back key does nothing while a reply is awaited.
  robin.Store("/countryclub/309/join", "countryClubId=309");
  AwaitText("Robin");
  Pass(1);
  std::string declineRobin;
  for (const auto* row : world.Root()->FindAllInChildren<FriendEntry>()) {
    if (row->friendData && row->friendData->username == "Robin") declineRobin = row->declineButton->gameObject->name;
  }
  server.Fault("kind=hold&operation=AcceptCountryClubInvitation");
  Click(declineRobin);
  for (int i = 0; i < 5; ++i) world.Step(0.05);
  ApplicationEventManager::PressBackKey();
  server.Post(server.Http() + "/control/release", "");
  RunUntil([&] { return CountOf("Robin") == 0; });

  Click("ApproveRequestButton_" + zeno);
  Click("ButtonConfirm");
  RunUntil([&] { return Seen("CloseClubButton"); });  // one of the tools, where members can be removed
  EXPECT_EQ(CallsOf("AcceptCountryClubInvitation"), 3);
}

// ---- Founding
TEST_F(JoiningAClub, AClubNeedsANameAndCredits) {
  OpenFinder();
  Click("CreateClubButton");
  const std::pair<std::string, std::string> names[] = {{"Ab", "at least 3 characters"},
                                                       {"Café", "letters from A to Z"},
                                                       {"larkwater links", "can’t be used"},
                                                       {"   ", "at least 3 characters"}};
  for (const auto& [name, fault] : names) {
    Type("NameField", name);
    Click("PurchaseButton");
    AwaitText(fault);
    CloseDialog();
  }
  const auto credits = Me().credits;
  PlayerLogic::SetCreditBalance(49);
  Type("NameField", "Abc");
  Click("PurchaseButton");
  AwaitText("Not enough credits");
  CloseDialog();
  PlayerLogic::SetCreditBalance(credits);
  server.Fault("kind=status&value=500&times=9&operation=/auth/captcha/");
  Click("PurchaseButton");
  CloseDialog();
  EXPECT_EQ(Sent("countryclub/create"), 0);
  EXPECT_FALSE(CCLogic::IsInClub());

  // The reply is lost, but the club exists.
  server.Post(server.Http() + "/control/clear", "");
  server.Fault("kind=drop&operation=/countryclub/create");
  Click("PurchaseButton");
  RunUntil([&] { return Seen("ContinueButton"); });
  ExpectClub("Abc");
  EXPECT_EQ(Me().credits, credits - 50);
}

TEST_F(JoiningAClub, AcceptedRequestOpensTheClubAtOnce) {
  OpenFinder();
  Search("larkwater");
  Click("RequestJoinButton");
  Click("ButtonConfirm");
  server.LetTimePass(301);
  AwaitClubHome("Larkwater Links");
}

TEST_F(JoiningAClub, AcceptedRequestStopsFoundingAnotherClub) {
  OpenFinder();
  Search("larkwater");
  Click("RequestJoinButton");
  Click("ButtonConfirm");
  Click("CreateClubButton");
  Type("NameField", "Birdie Parade");
  server.LetTimePass(301);
  Click("PurchaseButton");
  AwaitText("You are in a club already");
  CloseDialog();
  AwaitClubHome("Larkwater Links");  // no club was founded, so no crest is chosen
}

TEST_F(JoiningAClub, FoundingContinuesAfterALostReply) {
  OpenFinder();
  Click("CreateClubButton");
  Type("NameField", "Birdie Parade");
  server.Fault("kind=drop&operation=/countryclub/create");
  server.Fault("kind=drop&times=6&operation=GetProfile");
  Click("PurchaseButton");
  CloseDialog();
  RunUntil([&] { return Seen("ContinueButton"); });  // on the page with the crests
  ExpectClub("Birdie Parade");
}

TEST_F(JoiningAClub, AcceptedRequestOpensTheClubDespiteLostReplies) {
  OpenFinder();
  Search("larkwater");
  Click("RequestJoinButton");
  Click("ButtonConfirm");
  Click("CreateClubButton");
  Type("NameField", "Birdie Parade");
  server.LetTimePass(301);
  server.Fault("kind=drop&times=6&operation=GetProfile");
  Click("PurchaseButton");
  AwaitText("You are in a club already");
  CloseDialog();
  AwaitClubHome("Larkwater Links");
}

TEST_F(JoiningAClub, SelectedPictureBecomesTheCrest) {
  OpenFinder();
  Click("CreateClubButton");
  Type("NameField", "Birdie Parade");
  Click("PurchaseButton");
  const auto selected = [&] {
    const auto entries = world.Root()->FindAllInChildren<CC_LogoEntry>();
    const auto found = std::ranges::find_if(entries, [](const auto* entry) { return entry->isSelected; });
    return found == entries.end() ? "" : (*found)->logoUrl;
  };
  RunUntil([&] { return selected() == "anchor.png"; });

  const auto png = Picture(64, 32, colors::White).EncodePng();
  UserFiles::Write("holiday.png", {reinterpret_cast<const char*>(png.data()), png.size()});
  AlbumPicker::ChooseFromNowOn(*UserFiles::PathOf("holiday.png"));
  const std::string call = "/images/countryclub/" + std::to_string(CCLogic::GetClubId()) + "/logo";
  server.NextReply(call, "<GoogleSafeSearchResponse><Result>Rejected</Result></GoogleSafeSearchResponse>");
  Click("UploadIconButton");
  AwaitText("This picture isn’t allowed here");
  CloseDialog();
  EXPECT_EQ(selected(), "anchor.png");
  Click("UploadIconButton");
  RunUntil([&] { return selected() == CC_LogoEntry::custom; });
  Look("club-crest");

  for (auto* entry : world.Root()->FindAllInChildren<CC_LogoEntry>()) {
    if (entry->logoUrl == "crown.png") entry->gameObject->FindInChildren<Button>()->gameObject->name = "Crown";
  }
  Click("Crown");
  EXPECT_EQ(selected(), "crown.png");
  Click("ContinueButton");
  AwaitText("Friends without a club");

  Refuse("/countryclub/invitation/send", "CountryClub_AccessDenied");
  const int invitable = CountOf("Invite");
  Click("AddFriendButton");
  AwaitText("Not invited");
  Click("ButtonConfirm");
  EXPECT_EQ(CountOf("Invite"), invitable);
  PressBack();
  Click("ButtonConfirm");  // invites the others later
  AwaitClubHome("Birdie Parade");
  const auto club = New<GetCountryClubInfoRequest>(CCLogic::GetClubId());
  Send(club);
  EXPECT_EQ(club->response->logoImageUrl, "crown.png");
  EXPECT_FALSE(club->response->isCustomLogoImage);
}
}  // namespace
