/*
 * Plays through entering a tournament against a test server, from the card over the fee, code or
 * registration panels to the result that the card's command ends with. A test first loads a list,
 * then opens a card from it and presses buttons by their object names, waiting for each to appear.
 * Server faults and control calls bring about lost replies, late openings and rounds that begin
 * later. The last tests need no server and check how a purse is divided into payouts and which
 * tier's prizes a player sees.
 */
#include <gmock/gmock.h>

#include "core/config/MobileConfigRepository.h"
#include "core/settings/PlayerPrefsKey.h"
#include "core/strings/StringTable.h"
#include "engine/files/Settings.h"
#include "engine/object/Clock.h"
#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/controls/TextInput.h"
#include "engine/ui/controls/Toggle.h"
#include "engine/ui/templates/PanelCheck.h"
#include "engine/ui/touch/PointerEvents.h"
#include "net/SignedInTest.h"
#include "net/api/multiplayer/TakeGimmeRequest.h"
#include "net/api/players/SetLanguageRequest.h"
#include "net/api/tournaments/GetActiveReadyGoTournamentsRequest.h"
#include "net/api/tournaments/GetTournamentCalendarRequest.h"
#include "net/api/tournaments/GetTournamentDetailsExtRequest.h"
#include "net/errors/ErrorDialogPanel.h"
#include "player/LoadProfileCommand.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/player/PlayerLogic.h"
#include "tournaments/SampleTournaments.h"
#include "tournaments/TournamentLogic.h"
#include "tournaments/card/TournamentDetailCommand.h"
#include "tournaments/entry/TournamentValidationPanels.h"
#include "tournaments/prizes/TournamentPayouts.h"

namespace {
// Robin is signed in, and loads tournaments from the calendar.
struct TournamentEntry : SignedInScreenTest {
  using Detail = TournamentDetailCommand;
  // Holds the tournaments of the list loaded last. OpenCard looks up its tournament here and hands
  // the whole list to the card, so it has to be filled first.
  std::vector<std::shared_ptr<BaseTournamentData>> all;

  void List(TournamentType type) {
    const auto request = New<GetTournamentCalendarRequest>(type, PlayerLogic::CurrentPlayer()->csUserId, 100);
    Send(request);
    all.assign(request->response->tournamentData.begin(), request->response->tournamentData.end());
  }
  // Gives null for an id that the loaded list doesn't contain.
  std::shared_ptr<BaseTournamentData> Listed(const std::string& id) {
    const auto found = std::ranges::find(all, id, [](const auto& one) { return one->id; });
    return found == all.end() ? nullptr : *found;
  }
  // Returns once the card can be seen. The caller keeps the reference to learn when the command
  // stops and with which result.
  Ref<Detail> OpenCard(const std::string& id) {
    const auto card = Detail::Create(nullptr, Listed(id), all, EventCalendarType::EventCalendar);
    card->Run();
    AwaitCard();
    return card;
  }
  void AwaitCard() {  // until the card has faded in
    RunUntil([&] {
      // The name is in the tree before the fade ends, so being active isn't enough and the opacity
      // on screen is checked as well.
      const GameObject* name = Seen("TournamentName");
      return name && name->Find<Label>()->AlphaOnScreen() > 0.9f;
    });
  }

  // Treats an object that exists but is hidden like a missing one, so that tests can also use it
  // to check that a button is not offered.
  GameObject* Seen(const std::string& name) {
    GameObject* object = world.Root()->FindByName(name);
    return object && object->IsActiveInTree() ? object : nullptr;
  }
  GameObject* Await(const std::string& name) {
    SCOPED_TRACE(name);
    RunUntil([&] { return Seen(name); });
    // Looks the object up again, because the wait itself doesn't hand it over. The result can
    // still be null, which Press allows for.
    return Seen(name);
  }
  // Waits for the object first. A toggle is clicked as a control; anything else gets its click
  // event raised directly, without passing through touch input.
  void Press(const std::string& name) {
    GameObject* object = Await(name);
    if (auto* toggle = object ? object->Find<Toggle>() : nullptr) return toggle->Click();
    if (object) PointerEvents::Of(object)->onClick.Raise(object);
  }
  // The panel check is skipped when the object isn't in sight, so this doesn't prove that a panel
  // has opened. Tests wait for it beforehand.
  void Look(const std::string& name, const std::string& object) {
    Photograph("tournament-" + name);
    if (GameObject* shown = Seen(object)) EXPECT_THAT(CheckPanel(shown), testing::IsEmpty()) << name;
  }
  // Reads the client's copy of the player, which is why a test that checks what the server charged
  // loads the profile again first.
  std::int32_t Credits() { return PlayerLogic::CurrentPlayer()->credits; }
};
}  // namespace

TEST_F(TournamentEntry, LeadsFromTheCardToTheFirstTee) {
  List(TournamentType::StrokePlay);
  const auto card = OpenCard(kHarbourOpen);
  Look("card", "TournamentCard");
  Press("DetailsTab");
  Look("conditions", "TournamentCard");
  Press("PrizesTab");
  Look("prizes", "TournamentCard");

  Press("ButtonPlayRound");
  Await("Button_Buy_Credits");
  Look("confirmation", "Confirmation");
  Press("Button_Cancel");  // costs nothing
  AwaitCard();
  Press("ButtonPlayRound");
  Press("Button_Buy_Credits");
  RunUntil([&] { return !card->IsRunning(); });
  EXPECT_EQ(card->result, Detail::Result::PLAY);
  // The cancelled confirmation sent nothing; the one call comes from the second attempt.
  EXPECT_EQ(CallsOf("JoinTournament"), 1);
  EXPECT_EQ(GameLogic::Game().tournamentId, kHarbourOpen);
}

TEST_F(TournamentEntry, TheCardHasRoomForTheCutInEachLanguage) {
  for (const char* language : {"en", "de", "fr", "es"}) {
    StringTable::SetLanguageByCode(language);
    List(TournamentType::StrokePlay);
    const auto card = OpenCard(kThreeDays);
    Press("DetailsTab");
    Photograph(std::string("tournament-cut-") + language);
    // Objects are found by name in the whole tree, so the card in one language has to be gone
    // before the next one opens.
    card->Destroy();
    world.Step(0.05);
  }
}

// Guests learn the fee before they enter an address, a password and a birthday.
TEST_F(TournamentEntry, ShowsGuestsTheFeeBeforeTheyRegister) {
  Player& player = *PlayerLogic::CurrentPlayer();
  // Makes the signed-in player a guest of unknown age, which has to happen before the card opens
  // and the button is pressed.
  Settings::SetInt(PlayerPrefsKey::UnBindedPlayer, 1);
  player.age = 0;
  player.ageStatus = AgeStatus::Unknown;
  List(TournamentType::StrokePlay);
  const auto card = OpenCard(kThreeDays);
  // Read after the card has opened, since at() throws for a tournament whose details aren't in the
  // map.
  const std::int32_t fee = TournamentLogic::tournamentDetailsDataMap->at(kThreeDays)->entryFee;
  MobileConfigVars config = MobileConfigRepository::Vars();
  config.bindCreditGiveAway.emplace().amount = 10;
  MobileConfigRepository::Add(config);

  // With the reward of 10 the guest would have fee - 1 credits, one too few, so an error takes the
  // place of the confirmation.
  player.credits = fee - 11;
  Press("ButtonPlayRound");
  RunUntil([&] { return Find<ErrorDialogPanel>(); });
  Look("guest-too-dear", "ErrorDialogPanel");
  Press("Button1");
  AwaitCard();

  player.credits = fee - 10;  // The reward for saving the account covers the rest.
  Press("ButtonPlayRound");
  Await("ButtonConfirm");
  Look("guest-fee", "ConfirmPanel");
  Press("ButtonConfirm");
  Await("Button_Next");
  // Confirming the fee leads a guest to registration, and nothing is joined or paid yet.
  EXPECT_EQ(CallsOf("JoinTournament"), 0);
}

// The tournament's only round has begun already, as when its swing device is missing now.
TEST_F(TournamentEntry, OffersARestartWhenTheOnlyRoundIsUnfinished) {
  List(TournamentType::StrokePlay);
  const auto only = std::ranges::find(all, "Federation Qualifier", [](const auto& one) { return one->name; });
  ASSERT_NE(only, all.end());
  const std::string id = (*only)->id;
  const auto card = OpenCard(id);
  Press("ButtonPlayRound");
  Press("Button_Buy_Credits");
  RunUntil([&] { return !card->IsRunning(); });
  ASSERT_EQ(card->result, Detail::Result::PLAY);
  // Sent by hand for the first hole, this puts the round under way on the server without the test
  // having to play it.
  const auto gimme = New<TakeGimmeRequest>();
  gimme->gameId = GameLogic::Game().gameId;
  gimme->holeNumber = 1;
  Send(gimme);
  card->Destroy();
  world.Step(0.05);

  // Loads the list again so that the second card starts from what the server now knows about the
  // round.
  List(TournamentType::StrokePlay);
  OpenCard(id);
  Press("ButtonPlayRound");
  RunUntil([&] { return Find<ErrorDialogPanel>(); });
  world.Step(0.5);
  Photograph("tournament-round-waits");
  // The label's text is compared with the string table's entry, so the check doesn't depend on the
  // wording or on which button carries it.
  const auto labels = world.Root()->FindAllInChildren<Label>();
  EXPECT_TRUE(std::ranges::any_of(
      labels, [](const Label* label) { return label->Text() == StringTable::GetString("Generic.Restart"); }));
}

TEST_F(TournamentEntry, BecomesAvailableWhenTheTournamentOpens) {
  List(TournamentType::StrokePlay);
  const auto coming = std::ranges::find(all, PlayerTournamentStatusReason::NotEnteredNotStarted,
                                        [](const auto& one) { return one->reason; });
  ASSERT_NE(coming, all.end());
  // Changes the client's copy alone: the card expects the opening in 20 seconds, while the server
  // still keeps the tournament closed. The cast throws if the entry is of another type.
  dynamic_cast<TournamentDataExpanded&>(**coming).enterOpenDate = DateTime::UtcNow() + TimeSpan::FromSeconds(20);
  const auto card = OpenCard((*coming)->id);
  EXPECT_FALSE(Seen("ButtonPlayRound"));
  Look("opens-soon", "TournamentCard");
  server.Fault("operation=GetTournamentInfo&kind=status&value=500");
  const int before = CallsOf("GetTournamentInfo");
  // Three more queries show that the card keeps asking after the failed answer and after answers
  // that the tournament is still closed. Meanwhile it must show neither an entry button nor an
  // error.
  RunUntil([&] { return CallsOf("GetTournamentInfo") >= before + 3; });  // The device's clock is ahead.
  EXPECT_TRUE(Seen("TournamentCard") && !Seen("ButtonPlayRound") && !Find<ErrorDialogPanel>());
  Look("opens-now", "TournamentCard");
  // Now the server opens the tournament as well, and the button has to appear on the card that is
  // already open.
  server.Post(server.Http() + "/control/contest?name=" + (*coming)->id, "");
  Await("ButtonPlayRound");
  Look("opens", "TournamentCard");
}

TEST_F(TournamentEntry, WaitsOnTheCardForARoundThatBeginsLater) {
  const auto next = [&] { return server.Post(server.Http() + "/control/contest?name=Pins%20at%20Sunset", "").body; };
  // Each check of the condition moves the contest on by one phase, so the body stays empty. It
  // stops at the entry phase or after six steps, which keeps an unexpected answer from looping
  // forever.
  for (int i = 0; i < 6 && next() != "entry"; ++i) {
  }
  const auto request = New<GetActiveReadyGoTournamentsRequest>(PlayerLogic::CurrentPlayer()->csUserId);
  Send(request);
  const auto& readyGo = request->response->readyGoTournamentData;
  all.assign(readyGo.begin(), readyGo.end());
  const auto find = [&](const char* name, PlayerTournamentStatus status) {
    // Both name and status have to match. The iterators found point into the loaded list, so it
    // mustn't be loaded again while they are in use.
    return std::ranges::find_if(all, [=](const auto& one) { return one->name == name && one->status == status; });
  };
  const auto coming = find("Evening Nine", PlayerTournamentStatus::NotEligible);
  const auto awaited = find("Pins at Sunset", PlayerTournamentStatus::NotEntered);
  ASSERT_TRUE(coming != all.end() && awaited != all.end());
  const auto tooEarly = OpenCard((*coming)->id);
  EXPECT_FALSE(Seen("ButtonPlayRound")) << "a tournament that opens later should have no entry button";
  tooEarly->Destroy();
  world.Step(0.05);

  const auto card = OpenCard((*awaited)->id);
  Press("ButtonPlayRound");
  Await("Button_Buy_Credits");
  Look("begins-later", "Confirmation");
  Press("Button_Buy_Credits");
  RunUntil([&] { return CallsOf("JoinTournament") == 1; });
  AwaitCard();
  Look("awaits-round", "TournamentCard");
  // The fee is paid, but the round hasn't begun: the card has to stay open without an error, and
  // no game may be set up.
  EXPECT_TRUE(card->IsRunning() && !Find<ErrorDialogPanel>());
  EXPECT_EQ(CallsOf("GameSetup"), 0);

  // Moves the server and the device ahead by the same two hours. With just one of them moved, they
  // would disagree on whether the round has begun.
  server.LetTimePass(2 * 3600);
  Clock::SetByHand(Clock::UtcTicks() + 2 * TimeSpan::PerHour);
  // After entry the button is already shown but disabled, so the wait is for it to be enabled, not
  // for it to appear.
  RunUntil([&] { return Seen("ButtonPlayRound")->Find<Button>()->IsEnabled(); });
  Press("ButtonPlayRound");
  RunUntil([&] { return !card->IsRunning(); });
  EXPECT_EQ(card->result, Detail::Result::PLAY);
}

// The server has taken the fee, but its answer got lost.
TEST_F(TournamentEntry, IsPaidOnceWhateverGetsLost) {
  List(TournamentType::SkillChallenge);
  const std::int32_t before = Credits();
  const auto card = OpenCard(kPinHunters);
  server.Fault("operation=JoinTournament&kind=drop");
  Press("ButtonPlayRound");
  Press("Button_Buy_Credits");
  RunUntil([&] { return !card->IsRunning(); });
  EXPECT_EQ(card->result, Detail::Result::PLAY);
  EXPECT_EQ(CallsOf("JoinTournament"), 2) << "the client should repeat the request after a lost reply";
  // The join was sent twice, so the balance has to come from the server: a single fee of 50 may be
  // missing.
  Finish(LoadProfileCommand::Create(nullptr));
  EXPECT_EQ(Credits(), before - 50);
}

// The code is a word from the organiser, or the first digits of a sponsor's card.
TEST_F(TournamentEntry, AsksForTheCodeThatATournamentIsReservedFor) {
  // The confirm button stays disabled for the short code. The wrong one is long enough to be sent
  // and is then rejected, and the right one leads on to the rules.
  struct Case {
    const char *tournament, *tooShort, *wrong, *right, *picture;
  };
  for (const Case& one : {Case{kMembersMedal, "ABC", "HARBOUR", "BEACON", "word"},
                          Case{kTidewater, "40219", "999999", "402198", "card-digits"}}) {
    SCOPED_TRACE(one.tournament);
    List(TournamentType::StrokePlay);
    const auto card = OpenCard(one.tournament);
    Press("ButtonPlayRound");
    // Enters a code and tells whether it could be confirmed. For the sponsor's card, five digits
    // leave the button disabled and six enable it.
    const auto type = [&](const char* code) {
      Await("CodeInput")->Find<TextInput>()->SetValue(code);
      return Seen("ButtonConfirm")->Find<Button>()->IsEnabled();
    };
    EXPECT_FALSE(type(one.tooShort));
    EXPECT_TRUE(type(one.wrong));
    Photograph(std::string("tournament-") + one.picture);
    Press("ButtonConfirm");
    RunUntil([&] { return Find<ErrorDialogPanel>(); });
    Press("Button2_1");
    RunUntil([&] { return !Find<ErrorDialogPanel>(); });
    world.Step(0.05);  // input is ignored until the dialog has gone
    EXPECT_EQ(Find<TournamentValidationEnterCodePanel>()->InputFieldText(), one.wrong)
        << "a rejected code should stay in the input";
    type(one.right);
    Press("ButtonConfirm");
    Await("ButtonAgree");
    Photograph(std::string("tournament-rules-") + one.picture);
    Press("ButtonAgree");
    Press("Button_Buy_Credits");
    RunUntil([&] { return !card->IsRunning(); });
    EXPECT_EQ(card->result, Detail::Result::PLAY);
    card->Destroy();
    world.Step(0.05);
  }
  // The organiser's word was sent and accepted above, yet it must not turn up in the server's log.
  EXPECT_THAT(server.Log(), testing::Not(testing::HasSubstr("BEACON")));
}

TEST_F(TournamentEntry, AsksForTheCodeInThePlayersLanguage) {
  // Sets the language with a request to the server, where the other tests switch the client's
  // string table.
  const auto german = New<SetLanguageRequest>();
  german->languageId = LanguageId::German;
  Send(german);
  List(TournamentType::StrokePlay);
  const auto card = OpenCard(kMembersMedal);
  Press("ButtonPlayRound");
  Await("CodeInput");
  Photograph("tournament-word-german");
  const auto labels = world.Root()->FindAllInChildren<Label>();
  EXPECT_TRUE(std::ranges::any_of(
      labels, [](const Label* label) { return label->Text() == "Das Wort der Leuchtturmgesellschaft"; }));
}

// ---- Prizes
namespace {
// Takes at most the first count amounts. Sums made with the default therefore leave out whatever
// comes after the 70th line.
std::vector<std::int64_t> Amounts(const std::vector<TournamentPayouts::Line>& lines, std::size_t count = 70) {
  std::vector<std::int64_t> amounts;
  for (const auto& line : lines) {
    if (amounts.size() < count) amounts.push_back(line.amount);
  }
  return amounts;
}

PrizeWrapper Credits(Tier tier, std::int64_t purse) {
  const auto prize = std::make_shared<TournamentPayoutPrizeData>();
  prize->prizeType = TournamentPrizeType::Credits;
  prize->purse = purse;
  return {.tier = tier, .prices = {prize}};
}
}  // namespace

TEST(TournamentPayouts, ShareThePurse) {
  using namespace TournamentPayouts;
  EXPECT_THAT(Amounts(StrokePlayLines(1000), 12),
              testing::ElementsAre(180, 108, 68, 48, 40, 36, 34, 31, 29, 27, 25, 23));
  const auto sum = [](std::int64_t purse) {
    std::int64_t total = 0;
    for (const auto amount : Amounts(StrokePlayLines(purse))) total += amount;
    return total;
  };
  // Amounts are rounded one by one, so their sum can miss the purse: a purse of 1000 pays out 997,
  // while 10000 comes out exactly.
  EXPECT_EQ(sum(1000), 997);
  EXPECT_EQ(sum(10000), 10000);
  // Index 10 is the eleventh place, which gets 2.5 percent: 2.5 becomes 2, 7.5 becomes 8 and 12.5
  // becomes 12. Rounding halves up would give 3 and 13 for the first and the last.
  for (const auto& [purse, amount] : {std::pair{100, 2}, {300, 8}, {500, 12}})
    EXPECT_EQ(StrokePlayLines(purse)[10].amount, amount) << "halves should be rounded to the even number";
  EXPECT_THAT(Amounts(ReadyGoLines(1000)), testing::ElementsAre(150, 100, 75, 62, 50, 25, 12));
  EXPECT_THAT(Amounts(BracketLines(15)), testing::ElementsAre(7, 4, 1, 1));
  // Of 1000, 12.5% is 125 and 10% is 100. A percentage that can't be read gives no line at all,
  // not a line of zero.
  const std::vector<PayoutItem> percentages{{"1", "12.5%"}, {"2", "10%"}, {"3", "?"}};
  EXPECT_THAT(Amounts(ClubLines(1000, percentages)), testing::ElementsAre(125, 100));
}

TEST(TournamentPayouts, AreThoseOfThePlayersTier) {
  TournamentData tournament;
  tournament.isCreditPrize = true;
  tournament.prizes = {Credits(Tier(1), 100), Credits(Tier(2), 200), Credits(Tier(3), 300)};
  const auto total = [&](int tier) {
    return TournamentPayouts::PrizesOf(EventCalendarType::EventCalendar, tournament, nullptr, Tier(tier)).total;
  };
  EXPECT_EQ(total(0), "300") << "a player below all tiers should get the prizes of the last tier";
  EXPECT_EQ(total(2), "200");
  EXPECT_EQ(total(4), "100");

  // The prizes are still in the list, but without the flag for their kind none of them is shown.
  tournament.isCreditPrize = false;
  EXPECT_TRUE(TournamentPayouts::PrizesOf(EventCalendarType::EventCalendar, tournament, nullptr, Tier(2)).IsEmpty());
  tournament.isGiftPrize = tournament.isCreditDisplay = true;
  const auto goods = [](std::int64_t value) {
    const auto prize = std::make_shared<TournamentPhysicalGoodsPrizeData>();
    prize->prizeType = TournamentPrizeType::PhysicalGoods;
    prize->dollarValue = value;
    prize->isCreditValue = true;
    return prize;
  };
  // Prizes of the default tier also hold for a player of tier 2. The first place counts 100 and
  // the four places from 2 to 5 count 50 each, which makes 300.
  tournament.prizes = {{.tier = Tier::Default, .position = {"1", "2-5"}, .prices = {goods(100), goods(50)}}};
  EXPECT_EQ(total(2), "300");
}
