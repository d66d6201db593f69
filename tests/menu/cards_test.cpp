#include "engine/ui/Label.h"
#include "events/shootouts/card/ShootoutsMainMenuEntry.h"
#include "menu/HomeTest.h"
#include "menu/links/FeatureEnds.h"
#include "net/errors/ErrorDialogPanel.h"
#include "net/transport/ClientSession.h"
#include "shop/promotions/TopHomeMenuBillboard.h"
#include "social/SocialDeepLinks.h"
#include "state/player/PlayerLogic.h"
#include "tutorial/state/FTEProgression.h"

namespace {
struct Cards : Home {
  std::vector<TopHomeMenuBillboard*> All() { return world.Root()->FindAllInChildren<TopHomeMenuBillboard>(); }
  TopHomeMenuBillboard* FindCard(const std::string& title) {
    for (auto* card : All()) {
      if (card->titleLabel->Text() == title) return card;
    }
    return nullptr;
  }
  void Await(const std::string& title) {
    RunUntil([&] { return FindCard(title) && All().size() == 3; });
  }
  void Press(const std::string& title) {
    auto* card = FindCard(title);
    ASSERT_TRUE(card) << title;
    card->button->onClick.Raise(card->gameObject);
  }
  void Renew() {  // as when a feature ends
    menu->DispatchDeepLink(std::make_shared<FriendsDeepLink>());
    BaseCommand::FindCommand<FriendsCommand>(BaseCommand::Root())->Exit();
    RunUntil([&] { return IsHome(); });
  }
  bool Runs(const char* feature) { return BaseCommand::FindCommand(BaseCommand::Root(), feature); }
};
}  // namespace

TEST_F(Cards, ShowTheClubsCurrentEvent) {
  Player& player = *PlayerLogic::CurrentPlayer();
  ClientSession::Instance().activeShootoutId.clear();
  player.csCountryClubId = 0;
  Renew();
  Await("Country clubs");

  player.csCountryClubId = 7;
  Renew();
  Await("Turf war");

  server.NextReply(
      "GetCountryClubInfo",
      R"(<response ERR="0"><CountryClubEvent><e title="Spring clash" timeToEnd="3600"/></CountryClubEvent></response>)");
  player.currentEventId = "clash";
  Renew();
  Await("Spring clash");
  Photograph("home_clash");
  Press("Spring clash");
  RunUntil([&] { return Runs("BattleCommand"); });
}

TEST_F(Cards, ShootoutCardIsReplacedWhenItCannotLoad) {
  FTEProgression::Initialize({.mandatoryKeys = {{9, 9, "DONE"}}});
  PlayerLogic::CurrentPlayer()->fteCurrentStep = "DONE";
  PlayerLogic::CurrentPlayer()->csCountryClubId = 0;
  Renew();
  RunUntil([&] { return Find<ShootoutsMainMenuEntry>() != nullptr; });
  Photograph("home_shootout");
  Click("ShootoutCard");
  RunUntil([&] { return Runs("ShootoutsActiveLandingCommand"); });

  // If the shootout can't be loaded, the club's card silently takes its place.
  server.Fault("kind=errorCode&operation=GetShootout&value=999&times=0");
  auto* landing = BaseCommand::FindCommand<ShootoutsActiveLandingCommand>(BaseCommand::Root());
  landing->GetShootoutsModel()->Clear();  // otherwise home shows the cached shootout
  landing->Exit();
  Await("Country clubs");
  EXPECT_FALSE(Find<ErrorDialogPanel>());
}
