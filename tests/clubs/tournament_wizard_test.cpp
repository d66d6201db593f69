/*
 * Plays the tournament wizard through the screen against a test server and checks what the player
 * reads, what is charged and what the club page lists afterwards. Tests move from page to page by
 * the button or the tabs, then publish or leave. A second client, signed in as the same player,
 * changes the server while the wizard is open, and faults make chosen calls fail. Waits for a
 * widget of the next page keep clicks from coming too early. The last test checks the wizard's
 * data without a screen.
 */
#include <pugixml.hpp>

#include "clubs/ClubFlowTest.h"
#include "clubs/tournaments/CountryClubCreateTournamentLogic.h"
#include "engine/data/TimeZone.h"
#include "engine/files/Settings.h"
#include "play/hud/scorecard/ScoreCardCommand.h"

namespace {
// The round is played in a loop of nine holes, so the number of entries here and that loop have to
// change together.
constexpr const char* kNineHoles = "LARK-2,GULL-1,LARK-3,GULL-4,LARK-18,GULL-2,LARK-9,GULL-9,LARK-5";

struct ClubTournament : ClubFlowTest {
  RawClient director{server};  // the same player on another device

  // The director gets its token here, before CreateElsewhere needs it, so tests that use the
  // director have to call this first. It returns once the name field is on screen, and a test can
  // type at once.
  void OpenWizard() {
    director.SignIn("Alex", "larkclub5");
    director.token = director.Store("/auth/token", "id=").body;
    OpenClubPage();
    Click("ButtonCreateClubTournament");
    RunUntil([&] { return Seen("NameInput"); });
  }
  // Entry fee and purse are empty, so this takes up one of the club's free tournaments. The name
  // goes into the form as it is and must not hold characters such as & that split a form.
  void CreateElsewhere(const std::string& name) {
    const std::string form = "gameType=StrokePlay&isBracket=0&numberOfRounds=1&entryFee=&purse=&name=" + name +
                             "&payoutRule=&prize=&tierCodes=&startAtMidnight=0&useApparelBonus=0&r1_CourseCode=LARK"
                             "&r1_CourseMode=Front&r1_PlayType=Single&r1_Duration=1440&r1_customClubs=0"
                             "&r1_TeeCode=Tee_1&r1_WindSpeed=Slow&r1_GreenSpeed=7&r1_AdvancedConditions=1"
                             "&r1_CutlineType=None&r1_CutlineValue=&r1_PinCode=Easy";
    EXPECT_EQ(director.Store("/tournament/countryclub/create", form).status, 200);
  }
  // The argument is a widget of the page to be reached. Where a page is expected to refuse, tests
  // click the button themselves, because this wait would not be met.
  void Continue(const std::string& toPageWith) {
    Click("ButtonContinue");
    RunUntil([&] { return Seen(toPageWith); });
  }
  void Publish() {
    Continue("ButtonAddRound");
    Continue("ExtrasTab");
    Continue("PurseToggle");
    Continue("ButtonPublish");
    Click("ButtonPublish");
  }
};
}  // namespace

TEST_F(ClubTournament, IsMadePageByPage) {
  OpenWizard();
  Look("wizard-details");
  Type("NameInput", "Spring Cup");
  Continue("ButtonAddRound");
  Look("wizard-rounds");
  Click("ButtonAddRound");
  AwaitText("Round 2");
  Click("Round1Button");
  Reveal("ButtonCutLines");
  Click("ButtonCutLines");
  RunUntil([&] { return Seen("PlayersInput"); });
  Look("wizard-cut");
  PressBack();
  Click("ButtonCutLines");
  Click("ShotsToggle");
  Click("ButtonConfirm");
  EXPECT_TRUE(Reads("No cut")) << "a cut without a number should not be applied";
  Click("ButtonCutLines");
  // The shots choice was not applied, so the reopened dialog asks for players again.
  Type("PlayersInput", "4");
  Click("ButtonConfirm");
  AwaitText("Top 4 and ties");
  Click("ButtonLonger");
  Click("ButtonSelectCourse");
  RunUntil([&] { return Seen("ButtonCourse_0001"); });
  Click("ButtonBack");  // closes the choice of courses, not the wizard
  Click("ButtonSelectCourse");
  RunUntil([&] { return Seen("ButtonCourse_0001"); });
  Look("wizard-courses");
  Click("ButtonCourse_0001");
  AwaitText("Gullhaven");
  Look("wizard-two-rounds");

  Continue("ExtrasTab");
  Look("wizard-extras");
  Click("ButtonShotClock");
  Click("45");
  Look("wizard-clock");
  Click("ButtonConfirm");
  Click("ButtonTiers");
  Look("wizard-tiers");
  Click("ButtonConfirm");
  Click("TeesTab");
  Click("M_Gilt");
  Look("wizard-tees");
  Click("FlagsTab");
  Click("F_Checkered");
  Click("Default");
  Look("wizard-flags");

  Continue("PurseToggle");
  Look("wizard-purse");
  Click("PurseToggle");
  Click("ButtonPurse");
  Type("AmountInput", "300");
  Look("wizard-purse-amount");
  Click("ButtonConfirm");
  Click("PayoutTop3");
  Continue("ButtonPublish");
  Look("wizard-publish");
  EXPECT_TRUE(Reads("Spring Cup") && Reads("300") && Reads("Gilt balls"));
  EXPECT_FALSE(Reads("Checkers")) << "the default flags should have replaced the chequered ones";

  Click("DetailsButton");
  Click("ChallengeToggle");
  Click("StrokePlayToggle");
  Click("RoundsButton");  // a tab leads back, and all entries are kept
  RunUntil([&] { return Seen("ButtonAddRound"); });
  EXPECT_TRUE(Reads("Gullhaven"));
  Click("PublishButton");
  const int before = Me().credits;
  Click("ButtonPublish");
  RunUntil([&] { return Seen("ButtonCreateClubTournament") && Reads("Spring Cup"); });
  EXPECT_EQ(Me().credits, before - 300);
  Look("tournament-made");
}

TEST_F(ClubTournament, SaysWhyItCannotBeMade) {
  OpenWizard();
  Continue("ButtonAddRound");
  Continue("ExtrasTab");
  Continue("PurseToggle");
  Continue("ButtonPublish");
  // The balance goes below zero, so that even a tournament without a purse is refused. The old
  // value is kept and put back, or the next refusal could have the same cause.
  const int credits = std::exchange(Me().credits, -1);
  Click("ButtonPublish");
  RunUntil([&] { return Seen("ButtonConfirm"); });
  Look("not-enough-credits");
  Click("ButtonConfirm");
  Me().credits = credits;

  RunUntil([&] { return Seen("ButtonPublish"); });
  for (const char* name : {"First", "Second"}) CreateElsewhere(name);  // another director was faster
  Click("ButtonPublish");
  RunUntil([&] { return Seen("ButtonConfirm"); });
  Look("too-many-tournaments");
  Click("ButtonConfirm");
  RunUntil([&] { return Seen("ButtonPublish"); });

  Click("PurseButton");  // a tournament with a fee is still allowed
  Click("PurseToggle");
  Continue("ButtonPublish");
  server.Fault("kind=drop&operation=/tournament/countryclub/create");
  Click("ButtonPublish");  // the reply is lost, but the tournament exists
  // The name field was never filled in, so the tournament has the default name. It has to appear
  // on the club page though no answer came, and 100 credits are taken once.
  RunUntil([&] { return Seen("ButtonCreateClubTournament") && Reads("Larkwater Links Open"); });
  EXPECT_EQ(Me().credits, credits - 100);
  EXPECT_EQ(CallsOf("/tournament/countryclub/create"), 4);
  Look("tournament-made-unheard");
}

TEST_F(ClubTournament, CannotBeCreatedAfterLeavingTheClub) {
  OpenWizard();
  Continue("ButtonAddRound");
  // The wizard is still open at this point. Its pages have to go on working, and the refusal comes
  // with publishing.
  director.Store("/countryclub/quit", "ignore=");
  Continue("ExtrasTab");
  Continue("PurseToggle");
  Continue("ButtonPublish");
  Click("ButtonPublish");
  RunUntil([&] { return Seen("ButtonConfirm"); });
  Look("publish-without-club");
  Click("ButtonConfirm");
  RunUntil([&] { return Seen("05_MenuButton_CC") && !Seen("ButtonCreateClubTournament"); });
  Look("page-without-club");
}

// As in a club on level 1, which has no free tournaments.
TEST_F(ClubTournament, NeedsAnEntryFeeWhenNoFreeTournamentIsLeft) {
  // Opened once to sign the director in, then left again: nothing was entered, so Back does not
  // ask. The wizard is reopened after the two tournaments exist, so that it starts from the club's
  // new state.
  OpenWizard();
  PressBack();
  for (const char* name : {"First", "Second"}) CreateElsewhere(name);
  RunUntil([&] { return Seen("ButtonCreateClubTournament"); });
  Click("ButtonCreateClubTournament");
  RunUntil([&] { return Seen("NameInput"); });
  Type("NameInput", "Spring Cup");
  Continue("ButtonAddRound");
  Continue("ExtrasTab");
  Continue("PurseToggle");
  EXPECT_TRUE(Reads("5 credits") && Reads("Your club can’t hold a free one now."));
  Look("purse-without-free-ones");
  // Turning the fee off leaves nothing the club could hold, so this is a plain click and not
  // Continue.
  Click("FreeToggle");
  Click("ButtonContinue");
  EXPECT_FALSE(Seen("ButtonPublish")) << "the button should not leave the page without an entry fee";
  Click("FreeToggle");
  Continue("ButtonPublish");
  EXPECT_TRUE(Reads("The entry fees"));
  Look("publish-with-fee");
  Click("PurseButton");
  RunUntil([&] { return Seen("FreeToggle"); });
  Click("FreeToggle");
  Click("PublishButton");
  EXPECT_FALSE(Seen("ButtonPublish")) << "the tab should not leave the page without an entry fee";
  RunUntil([&] { return Seen("FreeToggle"); });
  Continue("ButtonPublish");
  Click("ButtonPublish");
  RunUntil([&] { return Seen("ButtonCreateClubTournament") && Reads("Spring Cup"); });
}

// Settings for a bracket must not stay in the rounds of another game type.
TEST_F(ClubTournament, ChangingTheGameTypeDropsBracketSettings) {
  OpenWizard();
  Type("NameInput", "Sixteen Larks");
  Click("BracketToggle");
  // Four rounds are there at once, enough for a knockout of 2 x 2 x 2 x 2 = 16 players. There is
  // no cut, since each match already decides who goes on.
  Continue("Round4Button");
  EXPECT_FALSE(Seen("ButtonAddRound") || Reads("No cut"));
  Look("bracket-rounds");
  Click("ButtonContinue");
  RunUntil([&] { return Seen("ExtrasTab"); });
  EXPECT_FALSE(Seen("ButtonShotClock"));
  Click("StartAtMidnight");
  Look("bracket-extras");
  Continue("PurseToggle");
  Click("PurseToggle");
  Click("PayoutTop4");
  EXPECT_FALSE(Seen("PayoutTop3"));
  Continue("ButtonPublish");
  Look("bracket-publish");

  Click("DetailsButton");
  Click("RoundsToggle");
  Click("ChallengeToggle");
  // Fails the course list once: the first click on the tab ends in a dialog, and the second gets
  // through.
  server.Fault("kind=apiError&operation=/tournament/countryclub/courses&value=Unknown");
  Click("PublishButton");
  CloseDialog();  // the new game type's courses are missing
  Click("PublishButton");
  AwaitText("Larkwater, over the water");
  Look("challenge-publish");
  Click("RoundsButton");
  RunUntil([&] { return Seen("ButtonAddRound"); });
  Look("challenge-rounds");
  Click("ButtonRight");
  AwaitText("Challenge 2");
  Click("ButtonSelectCourse");
  RunUntil([&] { return Seen("ButtonCourse_0000"); });
  Look("challenge-courses");
  Click("ButtonContinue");
  Click("DetailsButton");
  // The midnight start was chosen in the first bracket and is not clicked again. It has to survive
  // the changes of type, or the round would be playable at once.
  Click("BracketToggle");
  Click("StrokePlayToggle");
  Click("PublishButton");
  Click("ButtonPublish");
  RunUntil([&] { return Seen("ButtonCreateClubTournament") && Reads("Sixteen Larks"); });
  Click("TournamentEntry_0001");
  AwaitText("Nobody has posted a score yet");
  EXPECT_FALSE(Seen("ButtonPlayRound")) << "the round should not be playable before midnight";
  Look("bracket-card");
}

TEST_F(ClubTournament, BeginsAtTheNextMidnightWhenOneHasPassed) {
  OpenWizard();
  Type("NameInput", "Night Owls");
  Continue("ButtonAddRound");
  Continue("ExtrasTab");
  Click("StartAtMidnight");
  // Stops 3 s before midnight in that zone and then passes 4 s. About 1 s after midnight the next
  // one is just under a day away, which reads 23h 59.
  const DateTime midnight = TimeZone::Find("America/Los_Angeles").NextMidnight(DateTime::UtcNow());
  world.Step((midnight - DateTime::UtcNow()).TotalSeconds() - 3);
  Look("wizard-before-midnight");
  Pass(4);
  EXPECT_THAT(TextOf("startTimeCountdown"), testing::HasSubstr("23h 59"));
  Look("wizard-after-midnight");
}

TEST_F(ClubTournament, IsLeftByTheBackKeyOnEveryPage) {
  OpenClubPage();
  // Each name marks a page, from the first to the last. The loop walks there by the button and
  // stops at a failure so that it does not run for ever. Back then leaves the whole wizard, not
  // just one page.
  for (const char* last : {"NameInput", "ButtonAddRound", "ExtrasTab", "PurseToggle", "ButtonPublish"}) {
    SCOPED_TRACE(last);
    Click("ButtonCreateClubTournament");
    RunUntil([&] { return Seen("NameInput"); });
    while (!Seen(last) && !HasFailure()) {
      Click("ButtonContinue");
      Pass(1);
    }
    PressBack();
    RunUntil([&] { return Seen("ButtonCreateClubTournament"); });
  }
}

TEST_F(ClubTournament, KeepsWhatWasEnteredUntilThePlayerLeavesIt) {
  OpenWizard();
  Type("NameInput", "Spring Cup");
  Continue("ButtonAddRound");
  Continue("ExtrasTab");
  // Both faults stay in force until the clear request below. A failed change to the rounds has to
  // leave the player on the extras page, and the details page still has to show the name.
  server.Fault("kind=status&value=500&times=0&operation=GetCourseList");
  server.Fault("kind=status&value=500&times=0&operation=/tournament/countryclub/clubsettings");
  Click("RoundsButton");
  CloseDialog();
  RunUntil([&] { return Seen("ExtrasTab"); });
  Click("DetailsButton");
  CloseDialog();
  AwaitText("Spring Cup");
  server.Post(server.Http() + "/control/clear", "");

  // A name has been entered, so Back asks now. Cancel keeps the wizard and its entries, and the
  // confirmed Back leaves.
  PressBack();
  Look("leave-wizard");
  Click("ButtonCancel");
  Click("ButtonHardCurrency");
  Click("ButtonSeeGoals");
  Click("ButtonCancel");
  AwaitText("Spring Cup");
  PressBack();
  Click("ButtonConfirm");
  RunUntil([&] { return Seen("ButtonCreateClubTournament"); });
}

TEST_F(ClubTournament, WizardClosesWhenItsSettingsFailToLoad) {
  // The page is loaded before the first fault, so the failures hit the opening of the wizard. Each
  // fault is cleared before the next, so that one call fails at a time.
  OpenClubPage();
  for (const std::string call :
       {"/tournament/countryclub/settings", "GetCountryClubInfo", "/tournament/countryclub/clubsettings"}) {
    SCOPED_TRACE(call);
    server.Fault("kind=status&value=500&times=0&operation=" + call);
    Click("ButtonCreateClubTournament");
    CloseDialog();
    server.Post(server.Http() + "/control/clear", "");
    RunUntil([&] { return Seen("ButtonCreateClubTournament"); });
  }
}

// A director creates a tournament on the club's own course, and another member plays until the payout.
TEST_F(ClubTournament, IsPlayedOnTheClubsOwnCourseToThePayout) {
  {
    // Prepares the server without the screen: Alex makes the course and invites a user, and Robin
    // accepts with the code read from the list. This has to come before the wizard opens, which
    // offers the course for both rounds.
    RawClient alex(server);
    alex.SignIn("Alex", "larkclub5");
    alex.token = alex.Store("/auth/token", "id=").body;
    alex.Store("/countryclub/courses/virtual/create", "name=Two shores&holes=" + std::string(kNineHoles));
    alex.Store("/countryclub/invitation/send", "inviteeCsUserId=1001");
    RawClient robin(server);
    robin.SignIn("Robin", "green18");
    pugi::xml_document invitations;
    invitations.load_string(robin.Game(kGameServer, "GetCountryClubInvitations", "").body.c_str());
    const std::string code = invitations.select_node("//@InvitationCode").attribute().value();
    robin.Game(kGameServer, "AcceptCountryClubInvitation", R"("InvitationCode":")" + code + R"(","IsAccepted":"1")");
  }
  OpenWizard();
  Type("NameInput", "Spring Cup");
  Continue("ButtonAddRound");
  for (int round = 1; round <= 2; ++round) {
    if (round == 2) Click("ButtonAddRound");
    Click("ButtonSelectCourse");
    Click("ButtonCustomCourses");
    Click("ButtonCourse_0000");
    AwaitText("Two shores");
  }
  Continue("ExtrasTab");
  Click("TeesTab");
  Click("M_Ribbon");
  Click("FlagsTab");
  Click("F_Sunset");
  Continue("PurseToggle");
  Click("PurseToggle");
  Click("ButtonPurse");
  Type("AmountInput", "400");
  Click("ButtonConfirm");
  Continue("ButtonPublish");
  Click("ButtonPublish");
  Click("ButtonCreateCourse");
  AwaitText("In a tournament");
  EXPECT_FALSE(Seen("ButtonEdit"));
  Look("course-in-use");

  // Without this the restarted client could sign in as Alex again from the stored cookie.
  Settings::Remove("login.cookie");
  KillClient();
  OpenClubPage("Robin", "green18");
  AwaitText("Spring Cup");
  EXPECT_FALSE(Seen("ButtonCreateClubTournament")) << "a recruit should not be able to create tournaments";
  Look("member-sees-tournament");
  Click("TournamentEntry_0000");
  Click("ButtonPlayRound");
  AwaitText("Custom course");
  Pass(0.5);
  Look("own-course-confirmed");
  Click("Button_Buy_Credits");
  Click("ButtonNoThanks");  // no pass for this round
  for (int hole = 0; hole < 9 && !HasFailure(); ++hole) {
    // The hole page may come first or the meter may be ready at once, so the loop waits for
    // either.
    RunUntil([&] { return IsMeterReady() || Seen("Button_Continue"); });
    if (!IsMeterReady()) {
      if (hole < 2) Look("hole-info-" + std::to_string(hole));
      Click("Button_Continue");
    }
    AwaitShotSetup();
    if (hole < 2) Look("hole-" + std::to_string(hole));
    // Each shot ends in the cup, so a hole takes one stroke. The card of the last hole is not
    // closed, because the check after the loop looks for it.
    PlayShot("end=cup");
    if (hole == 1) Look("card");
    if (hole < 8) CloseCard();
  }
  RunUntil([&] { return Seen("Button_Continue") || Find<ScoreCardCommand>(); });
  Look("last-card");

  // The tournament has two rounds, and a phase is ended twice before the inbox is read. A separate
  // client reads it, so the check does not depend on the screen.
  EndPhase("Spring%20Cup");
  EndPhase("Spring%20Cup");
  RawClient member(server);
  member.SignIn("Robin", "green18");
  EXPECT_THAT(member.Game(kGameServer, "GetItemInboxContent", "").body, testing::HasSubstr("Spring Cup"));
}

// ---- Settings that depend on each other
TEST(ClubTournamentData, KeepsSettingsThatStillFitAfterAChange) {
  using Data = CountryClubCreateTournamentData;
  using Rounds = Data::TournamentRounds;
  Data data;
  // The options come first because PayoutOption looks among them and can give null, and its result
  // is dereferenced at once.
  for (const char* rule : {"BW", "B4", "W", "T3", "T10"})
    data.settingsData.payOutRuleOptions.emplace_back().value = rule;
  data.payOutSelection = *data.PayoutOption(Data::Payout::Top3);
  data.roundData.front().useCustomClubs = true;
  data.roundData.front().shotClockSelection.value = "60";
  data.roundData.front().selectedCourse.code = "GULL";

  // The added rounds take over the clock of the first round but not its course.
  data.SetRounds(Rounds::TripleRound);
  ASSERT_EQ(data.roundData.size(), 3U);
  EXPECT_EQ(data.roundData[2].shotClockSelection.value, "60");
  EXPECT_EQ(data.roundData[2].selectedCourse.code, "") << "an added round should have no course yet";
  EXPECT_EQ(data.payOutSelection->value, "T3");
  // Rounds count from 1, and round 3 no longer exists once a single one is left.
  data.currentRound = 3;
  data.SetRounds(Rounds::SingleRound);
  EXPECT_EQ(data.currentRound, 1);

  data.SetRounds(Rounds::QuadrupleBracket);
  ASSERT_EQ(data.roundData.size(), 4U);
  EXPECT_EQ(data.roundData[3].selectedCourse.code, "GULL") << "all rounds of a bracket should have the same course";
  // T3 does not fit a bracket, so the selection falls back to BW, and on the way back to W. The
  // earlier T3 is not remembered.
  EXPECT_EQ(data.payOutSelection->value, "BW");
  EXPECT_EQ(data.PayoutOption(Data::Payout::Top3), nullptr);
  data.SetRounds(Rounds::SingleRound);
  EXPECT_EQ(data.payOutSelection->value, "W");

  // Stroke play keeps the chosen course, while the change to a challenge goes back to the default
  // one.
  data.useDefaultCourse = false;
  data.SetGameType(GameType::StrokePlay);
  EXPECT_FALSE(data.useDefaultCourse);
  data.SetGameType(GameType::SkillChallenge);
  EXPECT_TRUE(data.useDefaultCourse);
}
