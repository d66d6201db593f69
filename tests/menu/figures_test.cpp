#include "core/strings/LocalizationLogic.h"
#include "multiplayer/game/LiveMatchTest.h"
#include "net/api/game/GameSetupRequest.h"
#include "shop/catalogue/ShoppingTest.h"
#include "shop/equipment/screen/TopEquipmentItemEntry.h"
#include "shop/gear/PowerUpItem.h"
#include "shop/store/browse/TopShopCommand.h"
#include "state/game/GameSession.h"
#include "state/game/session/PlayerGameSession.h"
#include "state/player/Player.h"

namespace {
// A player with a long name and large balances, in a language with long words.
struct LongFigures : ShoppingTest {
  void BecomeRich() {
    Me().username = "Maximiliane_1234";
    Me().coins = 1'234'567;
    Me().credits = 7'654'321;
    PlayerLogic::PlayerUpdate();
  }
};
}  // namespace

TEST_F(LongFigures, FitOnEveryScreen) {
  Arrive();
  LocalizationLogic::SetStringTable(LanguageId::German);
  BecomeRich();
  Look("figures-home");
  Seen("weeklyRewardsEntry")->SetActive(false);  // new players see another entry in its place
  GameObject* const stars = world.Root()->FindByName("fteRewardsEntry");
  stars->SetActive(true);
  for (const auto& [name, text] :
       {std::pair("currentStarsLabel", "36"), {"nextRankLabel", "/40"}, {"ctaLabel", "Ziele bringen Belohnungen"}}) {
    stars->FindByName(name)->Find<Label>()->SetText(text);
  }
  Look("figures-home-new");
  Click("ButtonZazUraz");
  Await<TopShopCommand>();
  BecomeRich();
  Look("figures-store");
  Click("ButtonBack");
  RunUntil([&] { return Seen("ButtonProfile") != nullptr; });
  Click("ButtonProfile");
  Click("Button_Edit_Equipment");
  Await<TopEquipmentItemEntry>();
  BecomeRich();
  for (const LanguageId language : {LanguageId::German, LanguageId::Spanish, LanguageId::French}) {
    LocalizationLogic::SetStringTable(language);
    Look("figures-bag-" + std::string(NameOf(language)));
  }
}

TEST_F(LongFigures, FitDuringARound) {
  StartRound();
  LocalizationLogic::SetStringTable(LanguageId::German);
  BecomeRich();
  Look("figures-round");
}

using LongMatch = LiveMatchTest;
TEST_F(LongMatch, TextsFitOnASmallPhone) {
  GoHome();
  LocalizationLogic::SetStringTable(LanguageId::German);
  const auto setup = New<GameSetupRequest>();
  setup->courseId = "LARK";
  setup->holes = "hole_3";
  setup->hole = 3;
  setup->coinsEntryFee = "100";
  StartAgainst({"Marlow"}, setup);
  ASSERT_FALSE(HasFailure());
  Player& me = *PlayerLogic::CurrentPlayer();
  me.coins = 1'234'567;
  me.credits = 7'654'321;
  PowerUpItem& boost = me.powerUpItems.emplace_back();
  boost.id = "JEX_XP_BOOST";
  boost.expires = DateTime::UtcNow() + TimeSpan(23, 59, 0);
  std::string name = "Maximiliane_1234";
  for (const auto& session : Game().playerGameSessions)
    session->player->username = std::exchange(name, "Wolfram_Wagemann");
  const auto look = [&](const std::string& picture) {
    Pass(1);
    Photograph("figures-" + picture, 1334, 616);
  };
  RunUntil([&] { return IsMeterReady(); });
  look("match");
  PlayToEnd("end=cup");
  look("match-end");
}
