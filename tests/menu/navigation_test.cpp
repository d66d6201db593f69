#include "menu/HomeTest.h"
#include "menu/header/HeaderCommand.h"
#include "menu/links/Destinations.h"
#include "menu/links/FeatureEnds.h"
#include "menu/links/PlayMenuDeepLinks.h"
#include "menu/links/Targets.h"
#include "multiplayer/GameDeepLinks.h"
#include "net/transport/game/PollGameServerEventsCommand.h"
#include "options/OptionsDeepLink.h"
#include "play/game/GameDeepLinks.h"
#include "player/ShowProfileDeepLink.h"
#include "progression/goals/GoalsDeepLink.h"
#include "shop/catalogue/Item.h"
#include "shop/gear/PowerUpDef.h"
#include "shop/store/tiles/TopShopItemEntry.h"
#include "social/SocialDeepLinks.h"
#include "state/player/PlayerLogic.h"
#include "state/session/SessionLogic.h"
#include "tutorial/TutorialDeepLinks.h"

using Targets::To;

namespace {
struct Navigation : Home {
  bool Runs(const std::string& feature) { return BaseCommand::FindCommand(BaseCommand::Root(), feature); }
  // Opens the feature, lets it end with what `choose` sets, and expects `next` to run. Empty: home.
  template <class T>
  void Follow(const DeepLinkPtr& link, const std::function<void(T&)>& choose, const std::string& next) {
    menu->DispatchDeepLink(link);
    const Ref<T> feature(BaseCommand::FindCommand<T>(BaseCommand::Root()));
    ASSERT_TRUE(feature) << next;
    choose(*feature);
    feature->Exit();
    RunUntil([&] { return !feature && (next.empty() ? IsHome() : Runs(next)); });
    world.Step();
    if (!menu) return;  // a game has begun
    if (!next.empty()) BaseCommand::FindCommand(BaseCommand::Root(), next)->Exit();
    RunUntil([&] { return IsHome(); });
  }
};
}  // namespace

TEST_F(Navigation, EveryTargetOpensItsFeature) {
  PollGameServerEventsCommand::Init();  // Entering a match polls for events.
  const std::pair<DeepLinkPtr, const char*> rows[] = {
      {To<TopMenuPlayDeepLink>(), "TopMenuPlayCommand"},
      {To<ShowProfileDeepLink>(), "ShowProfileCommand"},
      {To<ZazUrazDeepLink>(), "TopShopCommand"},
      {To<CountryClubsDeepLink>(), "CountryClubCommand"},
      {To<InvitesDeepLink>(), "InvitesCommand"},
      {To<BonusMenuDeepLink>(), "BonusMenuCommand"},
      {To<GoalsDeepLink>(), "BonusMenuCommand"},
      {To<CountryClubTournamentsDeepLink>(), "TournamentHomeCommand"},
      {To<CoinRoomSelectionDeepLink>(), "CreateMPGameCommand"},
      {To<ShootoutDeepLink>(), "ShootoutsActiveLandingCommand"},
      {To<SinglePlayerCourseGameTypeDeepLink>(), "GameSelectionCommand"},
      {To<JoinMPGameDeepLink>([](auto& link) { link.invitation = std::make_shared<Invitation>(); }),
       "JoinMpGameCommand"},
      {To<TurfWarDeepLink>(), "CountryClubCommand"},
      {To<FriendsDeepLink>(), "FriendsCommand"},
      {To<PlaySpGameDeepLink>(), "TopMenuPlayCommand"},  // no round is set up: first the course is chosen
  };
  const char* before = "";
  for (const auto& [link, feature] : rows) {
    menu->DispatchDeepLink(link);
    EXPECT_TRUE(Runs(feature)) << feature;
    world.Step();
    EXPECT_TRUE(before == std::string(feature) || !Runs(before)) << before;  // one at a time
    before = feature;
  }
  // Only while an event of the club is running
  menu->DispatchDeepLink(To<BattleDeepLink>());
  EXPECT_FALSE(Runs("BattleCommand"));
  PlayerLogic::CurrentPlayer()->currentEventId = "clash";
  menu->DispatchDeepLink(To<BattleDeepLink>());
  EXPECT_TRUE(Runs("BattleCommand"));
}

TEST_F(Navigation, UnknownLinksAreIgnored) {
  struct Unknown : DeepLink {};
  menu->DispatchDeepLink(To<EnterMandatoryFTEDeepLink>());
  menu->DispatchDeepLink(To<Unknown>());
  world.Step();
  EXPECT_TRUE(IsHome());
  Click("ButtonFriends");  // still listens
  RunUntil([&] { return Runs("FriendsCommand"); });
}

TEST_F(Navigation, AFeatureThatEndsWithALinkToNowhereLeadsHome) {
  Follow<TopShopCommand>(
      To<ZazUrazDeepLink>(),
      [](TopShopCommand& shop) {
        shop.result = TopShopCommand::Result::DeepLink;
        shop.resultLink = To<EnterMandatoryFTEDeepLink>();
      },
      "");
}

TEST_F(Navigation, ClosingAFeatureOpensTheNextScreen) {
  using Play = TopMenuPlayCommand;
  using Shop = TopShopCommand;
  using Club = CountryClubCommand;
  Follow<FriendsCommand>(To<FriendsDeepLink>(), [](auto&) {}, "");
  Follow<Play>(
      To<TopMenuPlayDeepLink>(), [](Play& menu) { menu.result = Play::Result::CountryClub; }, "CountryClubCommand");
  Follow<Club>(
      To<CountryClubsDeepLink>(), [](Club& club) { club.deepLink = Club::DeepLinkType::CountryClub; },
      "CountryClubCommand");
  Follow<Club>(
      To<CountryClubsDeepLink>([](auto& link) { link.exitLink = CountryClubsDeepLink::ExitLink::PlayMenu; }),
      [](Club&) {}, "TopMenuPlayCommand");
  Follow<Shop>(
      To<ZazUrazDeepLink>(),
      [](Shop& shop) {
        shop.result = Shop::Result::DeepLink;
        shop.resultLink = To<BonusMenuDeepLink>();
      },
      "BonusMenuCommand");
  Follow<CreateMPGameCommand>(
      To<CreateMPGameDeepLink>([](auto& link) { link.exitLink = CreateMPGameDeepLink::ExitLink::PlayMenu; }),
      [](auto&) {}, "TopMenuPlayCommand");
  Follow<GameSelectionCommand>(
      To<SinglePlayerCourseGameTypeDeepLink>(),
      [](GameSelectionCommand& courses) { courses.subState = GameSelectionCommand::SubState::TournamentDeepLink; },
      "TournamentHomeCommand");
  // A game takes the menu's place.
  Follow<Play>(
      To<TopMenuPlayDeepLink>(), [](Play& menu) { menu.result = Play::Result::SwingTraining; }, "PlayFTECommand");
  EXPECT_FALSE(menu);
}

TEST_F(Navigation, AProfileOpenedInAFeatureCanOpenTheStore) {
  menu->DispatchDeepLink(To<FriendsDeepLink>());
  const auto profile = ShowProfileCommand::Create(BaseCommand::FindCommand<FriendsCommand>(BaseCommand::Root()),
                                                  PlayerLogic::CurrentPlayer());
  profile->result = ShowProfileCommand::CommandResult::ZazUraz;  // as set by one of its editors
  profile->Run();
  RunUntil([&] { return Runs("TopShopCommand"); });
  EXPECT_FALSE(profile);
}

TEST_F(Navigation, AMembershipIsRenewedInTheStore) {
  menu->DispatchDeepLink(To<ZazUrazDeepLink>());  // also works while the store is open
  RunUntil([&] { return Find<TopShopItemEntry>(); });
  PowerUpDef plus;
  plus.id = "JEX_PLUS_MEMBER-1_YEAR";
  HeaderCommand::Instance()->OnMembershipRenewal.Raise(plus);
  RunUntil([&] { return Runs("TopShopDetailCardCommand"); });
  // The set on the shelf, which has the renewal's price
  EXPECT_EQ((*ZazUrazLogic::selectedItem)->gameObjectId, "JEX_PLUS_MEMBER_OPTION_SET");
}

TEST_F(Navigation, SigningOutReturnsToTheTitleScreen) {
  PollGameServerEventsCommand::Init();
  menu->DispatchDeepLink(To<OptionsDeepLink>());
  BaseCommand::FindCommand<TopOptionsCommand>(BaseCommand::Root())->result = TopOptionsCommand::CommandResult::Logout;
  BaseCommand::FindCommand<TopOptionsCommand>(BaseCommand::Root())->Exit();
  RunUntil([&] { return Runs("FrontEndCommand"); });
  EXPECT_FALSE(SessionLogic::IsLoggedIn());
  world.Step();
  EXPECT_FALSE(menu);
  for (const char* own : {"HeaderCommand", "NotificationManagerCommand", "PollGameServerEventsCommand"}) {
    EXPECT_FALSE(Runs(own)) << "the next player should get a new one";
  }
}

TEST_F(Navigation, TheStartLinkOpensOnce) {
  Begin(To<FriendsDeepLink>());
  RunUntil([&] { return Runs("FriendsCommand"); });
  BaseCommand::FindCommand<FriendsCommand>(BaseCommand::Root())->Exit();
  RunUntil([&] { return IsHome() && menu->GetState() == BaseCommand::State::Exited; });
  for (int frame = 0; frame < 20; ++frame) world.Step();
  EXPECT_TRUE(IsHome());
}

namespace {
struct Waiting : TypedBaseCommand<Waiting> {
  void OnRun() override {}
};
struct Other : TypedBaseCommand<Other> {
  void OnRun() override {}
};
}  // namespace

TEST_F(Navigation, OneFeatureRunsAtATime) {
  int ends = 0;
  const auto count = [&](TopMainMenuCommand&) -> DeepLinkPtr {
    ++ends;
    return nullptr;
  };
  const auto first = Waiting::Create(&*menu), same = Waiting::Create(&*menu);
  menu->RunFeature({first, count});
  menu->RunFeature({same, count});
  EXPECT_TRUE(first->IsRunning());
  EXPECT_FALSE(same->IsRunning());

  // A feature that was replaced leads nowhere.
  const auto next = Other::Create(&*menu);
  menu->RunFeature({next, {}});
  RunUntil([&] { return !first; });
  EXPECT_TRUE(next->IsRunning());
  EXPECT_EQ(ends, 0);
  next->Exit();
  RunUntil([&] { return IsHome(); });
}
