#include "core/config/MobileConfigRepository.h"
#include "engine/device/Device.h"
#include "engine/ui/scrolling/ScrollView.h"
#include "engine/ui/touch/PointerEvents.h"
#include "engine/ui/touch/UiInput.h"
#include "events/shootouts/model/ShootoutsData.h"
#include "menu/HomeTest.h"
#include "menu/TopMenuPlayCommand.h"
#include "menu/TopMenuPlayPanel.h"
#include "menu/links/PlayMenuDeepLinks.h"
#include "multiplayer/match/CreateMPGameDeepLink.h"
#include "shop/catalogue/purchase/PurchaseFlowPanel.h"
#include "tournaments/home/TournamentHomeCommand.h"

namespace {
struct PlayMenu : Home {
  using Mode = TopMenuPlayEntryMode;
  Ref<TopMenuPlayCommand> command;

  PlayMenu() {
    MobileConfigVars settings;
    settings.enabledGameModes.emplace();
    settings.enabledGameModes->tournaments = settings.enabledGameModes->courses = true;
    settings.enabledGameModes->playFriends = settings.enabledGameModes->swingTraining = true;
    MobileConfigRepository::Add(settings);
  }
  void Open(const DeepLinkPtr& link) {
    menu->DispatchDeepLink(link);
    command = Ref<TopMenuPlayCommand>(BaseCommand::FindCommand<TopMenuPlayCommand>(BaseCommand::Root()));
    RunUntil([&] { return Find<TopMenuPlayBasePanel>() != nullptr; });
  }
  void Choose(Mode mode) {
    const auto* card = Find<TopMenuPlayBasePanel>()->GetTopMenuPlayEntry(mode);
    ASSERT_TRUE(card) << NameOf(mode);
    PointerEvents::Of(card->gameObject)->onClick.Raise(card->gameObject);
  }
};
}  // namespace

TEST_F(PlayMenu, CardsOpenTheirModeAndCancellingLeadsBack) {
  Open(std::make_shared<TopMenuPlayDeepLink>());
  Photograph("play_menu");
  EXPECT_EQ(*TopMenuLogic::focusedCardIndex, 0);

  // Leaving the setup of a mode leads back to the cards.
  Choose(Mode::Tournaments);
  RunUntil([&] { return BaseCommand::FindCommand<TournamentHomeCommand>(BaseCommand::Root()); });
  EXPECT_FALSE(Find<TopMenuPlayPanel>());
  BaseCommand::FindCommand<TournamentHomeCommand>(BaseCommand::Root())->Exit();
  RunUntil([&] { return Find<TopMenuPlayPanel>() != nullptr; });
  EXPECT_TRUE(command->IsRunning());

  Choose(Mode::PlayFriends);
  RunUntil([&] { return BaseCommand::FindCommand(BaseCommand::Root(), "CreateMPGameCommand"); });
  EXPECT_EQ(command->result, TopMenuPlayCommand::Result::PlayFriends);
}

TEST_F(PlayMenu, DesktopHasATabForSinglePlayerModes) {
  Device::SetDesktop(true);
  Open(std::make_shared<TopMenuPlayDeepLink>());
  Photograph("play_menu_desktop");
  EXPECT_FALSE(Find<TopMenuPlayBasePanel>()->GetTopMenuPlayEntry(Mode::Courses));
  UiInput::Click(world.Root()->FindByName("singlePlayerButton"));
  EXPECT_FALSE(Find<TopMenuPlayBasePanel>()->GetTopMenuPlayEntry(Mode::PlayFriends));
  Choose(Mode::Courses);
  RunUntil([&] { return BaseCommand::FindCommand(BaseCommand::Root(), "GameSelectionCommand"); });
}

TEST_F(PlayMenu, OnlySinglePlayerIsOfferedWithoutMultiplayer) {
  MobileConfigVars settings = MobileConfigRepository::Vars();
  settings.multiplayer.isEnabled = false;
  MobileConfigRepository::Add(settings);
  menu->DispatchDeepLink(std::make_shared<CreateMPGameDeepLink>());
  RunUntil([&] { return BaseCommand::FindCommand(BaseCommand::Root(), "ErrorDialogCommand"); });
  Photograph("no_multiplayer");
  Open(std::make_shared<TopMenuPlayDeepLink>());
  EXPECT_TRUE(Find<TopMenuPlayBasePanel>()->GetTopMenuPlayEntry(Mode::Courses));
  EXPECT_FALSE(Find<TopMenuPlayBasePanel>()->GetTopMenuPlayEntry(Mode::PlayFriends));
}

TEST_F(PlayMenu, BackLeadsHome) {
  Open(std::make_shared<TopMenuPlayDeepLink>());
  Click("ButtonBack");
  RunUntil([&] { return !command && IsHome(); });
}

TEST_F(PlayMenu, ReturnsWhenTheCurrencyShopIsClosed) {
  Open(std::make_shared<TopMenuPlayDeepLink>());
  for (const char* currency : {"ButtonSoftCurrency", "ButtonHardCurrency"}) {
    SCOPED_TRACE(currency);
    Click(currency);
    Await<PurchaseFlowPanel>();
    EXPECT_FALSE(Find<TopMenuPlayPanel>());
    Click("ButtonBack");
    RunUntil([&] { return Find<TopMenuPlayPanel>() && !Find<PurchaseFlowPanel>(); });
    EXPECT_TRUE(command->IsRunning());
  }
}

TEST_F(PlayMenu, ALinkGoesStraightToItsMode) {
  // The play menu ends with the feature that it opened.
  const auto link = std::make_shared<GameModeDeepLink>();
  link->gameMode = Mode::Tournaments;
  menu->DispatchDeepLink(link);
  RunUntil([&] { return BaseCommand::FindCommand<TournamentHomeCommand>(BaseCommand::Root()); });
  BaseCommand::FindCommand<TournamentHomeCommand>(BaseCommand::Root())->Exit();
  RunUntil([&] { return IsHome() && !BaseCommand::FindCommand<TopMenuPlayCommand>(BaseCommand::Root()); });

  link->gameMode = Mode::SwingTraining;
  menu->DispatchDeepLink(link);
  RunUntil([&] { return BaseCommand::FindCommand(BaseCommand::Root(), "PlayFTECommand"); });
}

TEST_F(PlayMenu, ShootoutCardMovesToTheFrontWhenARoundIsOpen) {
  menu->shootoutsData->UpdateShootoutsModel(menu->shootoutsData->CheckShootoutsModel(), true);
  Open(std::make_shared<TopMenuPlayDeepLink>());
  const auto* card = Find<TopMenuPlayPanel>()->GetTopMenuPlayEntry(Mode::Shootout);
  EXPECT_EQ(card->index, 1);
  RunUntil([&] { return card->gameObject->IsActive(); });
  Click("ButtonBack");
  RunUntil([&] { return !command && IsHome(); });

  // The shootout is loaded now, and a round is open.
  Open(std::make_shared<TopMenuPlayDeepLink>());
  card = Find<TopMenuPlayPanel>()->GetTopMenuPlayEntry(Mode::Shootout);
  EXPECT_EQ(card->index, 0);
  RunUntil([&] { return card->gameObject->IsActive(); });
  Photograph("play_menu_shootout");
  Choose(Mode::Shootout);
  RunUntil([&] { return BaseCommand::FindCommand(BaseCommand::Root(), "ShootoutsActiveLandingCommand"); });
}

// On a slow connection, the shootout's card comes long after the menu.
TEST_F(PlayMenu, ShowsTheFirstCardUntilTheShootoutHasLoaded) {
  MobileConfigVars settings = MobileConfigRepository::Vars();
  auto& modes = *settings.enabledGameModes;
  modes.headToHead = modes.matchplay = modes.strokePlayMP = modes.alternateShot = modes.skins = true;
  MobileConfigRepository::Add(settings);
  const auto model = menu->shootoutsData->CheckShootoutsModel();
  const auto shootout = New<GetShootoutRequest>(model->activeShootoutId);
  Send(shootout);
  model->SetActiveShootoutData(*shootout->response);
  menu->shootoutsData->UpdateShootoutsModel(model, true);
  server.Fault("operation=GetRiskPools&kind=hold&times=0");
  Open(std::make_shared<TopMenuPlayDeepLink>());

  const auto cardOf = [&](Mode mode) { return Find<TopMenuPlayPanel>()->GetTopMenuPlayEntry(mode); };
  const auto isInView = [&](Mode mode) {
    for (int i = 0; i < 20; ++i) world.Step(0.1);
    const GameObject* card = cardOf(mode)->gameObject;
    return card->FindInParents<ScrollView>()->IsInView(card);
  };
  EXPECT_TRUE(isInView(Mode::HeadToHead));
  EXPECT_EQ(cardOf(Mode::Shootout)->index, 0);
  EXPECT_FALSE(cardOf(Mode::Shootout)->gameObject->IsActive());
  server.Post(server.Http() + "/control/release", "");
  RunUntil([&] { return cardOf(Mode::Shootout)->gameObject->IsActive(); });
  EXPECT_TRUE(isInView(Mode::Shootout));
}
