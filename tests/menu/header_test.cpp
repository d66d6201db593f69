#include <gmock/gmock.h>

#include "core/settings/PlayerPrefsHelper.h"
#include "data/MultiLoader.h"
#include "engine/object/Log.h"
#include "menu/header/HeaderCommand.h"
#include "menu/header/HeaderEntry.h"
#include "menu/header/HeaderPanel.h"
#include "net/transport/ClientSession.h"
#include "net/transport/RequestHandler.h"
#include "net/transport/game/RavorerRequestQueueCommand.h"
#include "player/ShowProfileDeepLink.h"
#include "progression/goals/GoalsConfig.h"
#include "shop/catalogue/purchase/PurchaseFlowPanel.h"
#include "shop/equipment/EquipmentDefRepository.h"
#include "shop/gear/GearLogic.h"
#include "shop/gear/PowerUpDef.h"
#include "shop/gear/PowerUpItem.h"
#include "shop/gear/boosts/BoostRemainingTimePanel.h"
#include "shop/promotions/bonus/BonusLogic.h"
#include "shop/store/membership/MembershipRenewPanel.h"
#include "state/player/Player.h"
#include "state/player/PlayerLogic.h"
#include "ui/ScreenTest.h"

namespace {
struct Header : ScreenTest {
  std::shared_ptr<Player> player = ClientSession::Instance().activePlayer = std::make_shared<Player>();
  Ref<HeaderCommand> header;
  std::vector<std::string> calls;

  Header() {
    RequestHandler::Init();
    header = HeaderCommand::Create(nullptr);
    header->Run();
    header->onButtonPushed = [this](const DeepLinkPtr& link) {
      const DeepLink& target = *link;
      calls.push_back(TypeName(typeid(target)));
    };
    Step();
  }
  NavHandlePtr Push(const NavHandlePtr& handle, HeaderMode mode, const std::string& name = "") {
    handle->mode = mode;
    handle->headerLine = name;
    handle->onBackButton.Add(header, [this, name] { calls.push_back(name); });
    header->CreateHandle(handle);
    Step();
    return handle;
  }
  bool Shows(const char* name) {
    const GameObject* object = world.Root()->FindByName(name);
    return object && object->IsActiveInTree();
  }
  // The two headers share names; the active one counts.
  void Press(const char* name) {
    for (Button* button : header->gameObject->Root()->FindAllInChildren<Button>()) {
      if (button->gameObject->name == name) UiInput::Click(button->gameObject);
    }
    Step();
  }
  void Own(const char* id, PowerUpDef::BenefitType benefit, std::optional<PowerUpItem::GracePeriod> membership = {}) {
    const auto def = std::make_shared<PowerUpDef>();
    def->id = id;
    def->powerUpParams.benefitType = benefit;
    if (membership) def->premierMembership = PowerUpDef::PremierMembershipData{};
    EquipmentDefRepository::Add(def);
    PowerUpItem item;
    item.id = id;
    item.expires = DateTime::UtcNow() + TimeSpan::FromSeconds(7200);
    item.gracePeriod = membership;
    player->powerUpItems.push_back(item);
    player->PlayerUpdate();
    Step();
  }
};
}  // namespace

TEST_F(Header, OnlyTheTopHandleIsActive) {
  EXPECT_FALSE(Shows("ButtonBack"));
  const auto lower = Push(HeaderCommand::TemplateCurrency(), HeaderMode::Sub, "lower");
  const auto upper = Push(HeaderCommand::TemplateNoPlayerData(), HeaderMode::Sub, "upper");
  EXPECT_FALSE(Shows("ButtonSoftCurrency"));
  Press("ButtonBack");
  header->DestroyHandle(lower);  // not the top one
  Step();
  Press("ButtonBack");
  header->DestroyHandle(upper);
  Step();
  EXPECT_FALSE(Shows("ButtonBack"));
  EXPECT_EQ(calls, (std::vector<std::string>{"upper", "upper"}));
}

TEST_F(Header, ShowsTheLatestTitleAfterQuickChanges) {
  Push(HeaderCommand::TemplateCurrency(), HeaderMode::Sub, "first");
  for (const char* title : {"second", "third"}) {
    const auto next = HeaderCommand::TemplateCurrency();
    next->Init("", HeaderMode::Sub);
    next->headerLine = title;
    header->CreateHandle(next);
    Step(1);
  }
  Step();
  EXPECT_EQ(Find<HeaderPanelSubMenus>()->gameObject->FindByName("headerLabel")->Find<Label>()->Text(), "third");
}

TEST_F(Header, BalancesLeadToTheShopUnlessTheScreenDoesSomethingElse) {
  const auto own = HeaderCommand::TemplateCurrency();
  own->onHardCurrency.Add(header, [this] { calls.push_back("own"); });
  Push(own, HeaderMode::Sub);
  Press("ButtonHardCurrency");
  EXPECT_EQ(Find<PurchaseFlowPanel>(), nullptr);
  EXPECT_EQ(calls, std::vector<std::string>{"own"});
  {
    const MultiLoader::Shown loading(header, "Opening the rooms");
    Press("ButtonSoftCurrency");
    EXPECT_EQ(Find<PurchaseFlowPanel>(), nullptr) << "the shop should not open while a loading screen covers it";
  }
  Press("ButtonSoftCurrency");
  EXPECT_NE(Find<PurchaseFlowPanel>(), nullptr);
}

TEST_F(Header, ProfileButtonOpensTheProfile) {
  Push(HeaderCommand::TemplateAllExceptCC(), HeaderMode::Main);
  EXPECT_FALSE(Shows("ButtonProfile"));
  header->RemoveCurrent();
  Push(HeaderCommand::TemplateAllVisible(), HeaderMode::Main);
  Press("ButtonProfile");
  EXPECT_EQ(calls, std::vector<std::string>{"ShowProfileDeepLink"});
}

TEST_F(Header, ShowsWaitingStarsAsSoonAsTheyAreKnown) {
  GoalsConfig::Instance().isFte = true;
  GoalsConfig::Instance().goalMilestones.emplace_back().requiredStars = 10;
  const auto home = HeaderCommand::TemplateAllVisible();
  home->weeklyRewards = true;
  Push(home, HeaderMode::Main);
  const auto* call = world.Root()->FindByName("ctaLabel")->Find<Label>();
  EXPECT_EQ(call->Text(), "Reach goals, earn rewards");
  BonusLogic::UpdateGoalsStatus(true, false);
  header->UpdateGoalsHint();
  EXPECT_EQ(call->Text(), "Stars are waiting");
  for (int frame = 0; frame < 100 && call->Text() == "Stars are waiting"; ++frame) world.Step(1);
  EXPECT_EQ(call->Text(), "Collect your reward") << "the two texts should alternate";
}

TEST_F(Header, BoostsTellHowLongTheyLast) {
  std::vector<bool> shown;
  header->OnDisplayBoost.Add(header, [&](bool isShown) { shown.push_back(isShown); });
  Push(HeaderCommand::TemplateAllVisible(), HeaderMode::Main);
  EXPECT_FALSE(Shows("ButtonPowerUp"));
  Own("boost", PowerUpDef::BenefitType::Xp);
  EXPECT_TRUE(Shows("ButtonPowerUp"));
  Press("ButtonPowerUp");
  EXPECT_NE(Find<BoostRemainingTimePanel>(), nullptr);
  PressBack();
  EXPECT_EQ(Find<BoostRemainingTimePanel>(), nullptr);
  Press("ButtonPowerUp");
  Press("ButtonClose");
  EXPECT_EQ(shown, (std::vector<bool>{true, false, true, false}));
}

TEST_F(Header, AMembershipThatEndsCanBeRenewed) {
  std::string wanted;
  header->OnMembershipRenewal.Add(header, [&](const PowerUpDef& def) { wanted = def.id; });
  Push(HeaderCommand::TemplateAllVisible(), HeaderMode::Main);
  Own("JEX_PLUS_MEMBER-1_YEAR", PowerUpDef::BenefitType::PremierMembership, PowerUpItem::GracePeriod::WarningActive);
  Press("ButtonPowerUp");
  ASSERT_NE(Find<MembershipRenewPanel>(), nullptr);
  Press("ButtonUpgrade");
  EXPECT_EQ(wanted, "");  // there is no Premier membership to buy
  Press("ButtonPowerUp");
  Press("ButtonRenew");
  EXPECT_EQ(wanted, "JEX_PLUS_MEMBER-1_YEAR");
}

TEST_F(Header, NewGearIsCountedUntilThePlayerHasSeenIt) {
  GearConfig config;
  for (const char* code : {"Cap", "Visor", "DefaultHeadwear"}) {
    config.gearDefs.emplace_back().code = code;
    config.gearDefs.back().slot = "Headwear";
    player->playerGearProgress.allGearProgressData.emplace_back().gearCode = code;
  }
  config.defaultGear.emplace_back().gearCode = "DefaultHeadwear";
  GearConfigRepository::Add(std::move(config));
  Push(HeaderCommand::TemplateAllVisible(), HeaderMode::Main);
  GearLogic::RefreshBlips();
  EXPECT_EQ(world.Root()->FindByName("profileBlipSection")->FindInChildren<Label>(GameObject::Search::All)->Text(),
            "2");
  PlayerPrefsHelper::SetInt("apparel.headwearCount", 2);
  GearLogic::RefreshBlips();
  EXPECT_FALSE(Shows("profileBlipSection"));
}

// Screens that end after the header uncover older header entries.
TEST_F(Header, StartsNoCommandsDuringShutdown) {
  struct Screen : TypedBaseCommand<Screen> {};
  std::string log;
  OnLogLine().Add(world.Root(), [&log](const LogLine& line) { log += line.text + '\n'; });
  for (const bool withWorld : {false, true}) {
    RavorerRequestQueueCommand::Init();
    player->csCountryClubId = 0;
    if (withWorld) HeaderCommand::Create(nullptr)->Run();
    HeaderCommand::Instance()->CreateHandle(HeaderCommand::TemplateCurrency())->mode = HeaderMode::Main;
    HeaderEntry::ShowNone(Screen::Create(nullptr));
    Step();
    player->csCountryClubId = 9;
    player->newPassTime = DateTime::UtcNow();
    log.clear();
    if (withWorld) {
      std::destroy_at(&world);
      std::construct_at(&world);
    } else {
      BaseCommand::KillAll();
      Step();
    }
    EXPECT_THAT(log, testing::Not(testing::HasSubstr("Running command")));
  }
}
