/*
 * Decides where the player goes once a feature of the main menu has ended. Each overload of Next
 * looks at how one command ended and answers with a new link, a link that the command carries, or
 * null for home. Some also change the menu on the way: they hand over a versus panel, update the
 * shootouts data or sign the player out. Where a visit should lead back, the link carries the way
 * as an exit link, a return panel or a `back` link, and the overload for the feature that ends
 * later acts on it.
 */
#include "menu/links/FeatureEnds.h"

#include "avatar/EditApparelDeepLink.h"
#include "core/config/MobileConfigRepository.h"
#include "data/JexResources.h"
#include "events/EventDeepLinks.h"
#include "menu/TopHomeMenuCommand.h"
#include "menu/TopMainMenuCommand.h"
#include "menu/links/PlayMenuDeepLinks.h"
#include "menu/links/Targets.h"
#include "multiplayer/GameDeepLinks.h"
#include "multiplayer/match/panels/MPVersusPanel.h"
#include "shop/StoreDeepLinks.h"
#include "social/invitations/InvitationManager.h"
#include "state/player/PlayerLogic.h"
#include "state/session/SessionLogic.h"
#include "tutorial/TutorialDeepLinks.h"
#include "tutorial/state/FTELogic.h"
#include "venue/VelmoraDeepLinks.h"

namespace FeatureEnds {
using Menu = TopMainMenuCommand;
using Targets::To;

static DeepLinkPtr Club(CountryClubsDeepLink::InitDisplay display = CountryClubsDeepLink::InitDisplay::Normal) {
  return To<CountryClubsDeepLink>([&](auto& link) { link.initDisplay = display; });
}
// An ordinary coin game, without the tutorial check that FirstGameForCoins makes. `exit` decides
// where the player lands if no game comes of it.
static DeepLinkPtr GameForCoins(CreateMPGameDeepLink::ExitLink exit, bool playFriends = false) {
  return To<CreateMPGameDeepLink>([&](auto& link) {
    link.exitLink = exit;
    link.playFriends = playFriends;
  });
}
static DeepLinkPtr TournamentsOfPlayMenu(TournamentHomeDeepLink::Category category) {
  return To<TournamentHomeDeepLink>([&](auto& link) {
    // Marks where the visit began: if the tournament command ends with this return panel and no
    // other choice, its Next leads back to the play menu.
    link.returnPanel = TournamentHomeDeepLink::ReturnPanel::PlayMenu;
    link.type = category;
    link.returnToMainOnExit = true;
  });
}
// `back` is built before the store opens, so whatever it depends on, such as the tutorial check or
// the active shootout's id, is settled now and not on return.
static DeepLinkPtr StoreFrom(const DeepLinkPtr& back) {
  return To<ZazUrazDeepLink>([&](auto& link) { link.back = back; });
}
// A Velmora invitation is reduced to its session id, while an ordinary match takes the whole
// invitation. Without an invitation the player goes home.
static DeepLinkPtr JoinInvited(const std::shared_ptr<Invitation>& invitation) {
  if (!invitation) return nullptr;
  if (invitation->IsVelmoraInvite()) {
    return To<JoinVelmoraGameDeepLink>([&](auto& link) { link.actorSessionId = invitation->actorSessionId; });
  }
  return To<JoinMPGameDeepLink>([&](auto& link) { link.invitation = invitation; });
}

// The tutorial's link carries a room index from the config and no exit link, so `exit` counts only
// when no bot game is due.
DeepLinkPtr FirstGameForCoins(CreateMPGameDeepLink::ExitLink exit) {
  if (!FTELogic::IsBotGameDue()) return GameForCoins(exit);
  return To<CoinRoomFteDeepLink>(
      [](auto& link) { link.roomIndex = MobileConfigRepository::Vars().softCurrency.firstTimeFTEPool; });
}

// ---- Games
DeepLinkPtr Next(Menu& menu, const TopMenuPlayCommand& ended) {
  using Result = TopMenuPlayCommand::Result;
  using Category = TournamentHomeDeepLink::Category;
  // Runs for every result, so the shootouts data has the card's model before any link is followed.
  menu.shootoutsData->UpdateShootoutsModel(ended.ShootoutsModelOfCard(), false);
  switch (ended.result) {
    case Result::Single: return To<PlaySpGameDeepLink>();
    case Result::Multi: return To<PlayMpGameDeepLink>();
    case Result::Velmora: return To<VelmoraRoomDeepLink>();
    case Result::ZazUraz: return To<ZazUrazDeepLink>();
    case Result::CountryClub:
      // Members go to their club's tournaments, and everyone else gets the plain club link.
      return PlayerLogic::InCountryClub() ? TournamentsOfPlayMenu(Category::CountryClub) : Club();
    case Result::CCJoinClub: return Club();
    case Result::CCCreateClub: return Club(CountryClubsDeepLink::InitDisplay::CreateClub);
    case Result::CreateMPGame: return FirstGameForCoins(CreateMPGameDeepLink::ExitLink::PlayMenu);
    case Result::SwingTraining: return To<PlayFTEDeepLink>();
    case Result::CTTH: return TournamentsOfPlayMenu(Category::ReadyGo);
    case Result::Shootout:
      return To<ShootoutDeepLink>([](auto& link) { link.shootoutId = SessionLogic::ActiveShootoutId(); });
    case Result::PlayFriends: return GameForCoins(CreateMPGameDeepLink::ExitLink::PlayMenu, true);
    case Result::WinnersCircle: return To<WinnersCircleDeepLink>();
    case Result::Nothing:
    case Result::MainMenu: break;
  }
  return nullptr;
}
DeepLinkPtr Next(Menu&, const GameSelectionCommand& ended) {
  using SubState = GameSelectionCommand::SubState;
  switch (ended.subState) {
    case SubState::TeeOff:
    case SubState::PlayGame: return To<PlaySpGameDeepLink>();
    case SubState::FTE: return To<PlayFTEDeepLink>();
    case SubState::TournamentDeepLink:  // the course belongs to a tournament, which is already loaded
      return To<TournamentHomeDeepLink>([](auto& link) {
        link.type = TournamentHomeDeepLink::Category::Tournament;
        link.eventType = EventCalendarType::EventCalendar;
        link.returnToMainOnExit = true;
      });
    default: return nullptr;
  }
}
DeepLinkPtr Next(Menu& menu, const CreateMPGameCommand& ended) {
  using Result = CreateMPGameCommand::Result;
  using ExitLink = CreateMPGameDeepLink::ExitLink;
  // Set only if there is one, so a run without a panel keeps the one that the menu already holds.
  if (ended.versusPanel) menu.versusPanel = ended.versusPanel;
  switch (ended.result) {
    case Result::PlayGame: return To<PlayMpGameDeepLink>();
    // The invitation comes from the shared InvitationManager, not from the command, so it must
    // still be set when this runs.
    case Result::JoinInvitedGame: return JoinInvited(*InvitationManager::activeInvitation);
    // The way back from the store is the creation of a game with the same exit link, or the
    // tutorial's game if one is due.
    case Result::Zazuraz: return StoreFrom(FirstGameForCoins(ended.exitLink));
    case Result::CountryClub: return Club();
    case Result::Shootout:
      return To<ShootoutDeepLink>([](auto& link) { link.shootoutId = SessionLogic::ActiveShootoutId(); });
    case Result::NoGame: break;
  }
  // Reached only without a game. ExitLink::TurfWar leads back to the turf war and PlayMenu to the
  // play menu, while any other value, such as Home, gives null.
  if (ended.exitLink == ExitLink::TurfWar) return To<TurfWarDeepLink>();
  return ended.exitLink == ExitLink::PlayMenu ? To<TopMenuPlayDeepLink>() : nullptr;
}
DeepLinkPtr Next(Menu& menu, const JoinMpGameCommand& ended) {
  if (ended.result != JoinMpGameCommand::Result::PlayGame) return nullptr;
  // The link to the game is built without data, so the panel has to reach the game's side through
  // the menu.
  menu.versusPanel = ended.versusPanel;
  return To<PlayMpGameDeepLink>();
}
DeepLinkPtr Next(Menu&, const GameModeCommand& ended) {
  return ended.result == GameModeCommand::Result::PlayGame ? To<PlayMpGameDeepLink>() : nullptr;
}
DeepLinkPtr Next(Menu&, const JoinVelmoraGameCommand& ended) {
  return ended.result == JoinVelmoraGameCommand::Result::PlayGame ? To<VelmoraRoomDeepLink>() : nullptr;
}
DeepLinkPtr Next(Menu&, const InvitesCommand& ended) {
  // This command carries its own invitation, unlike FriendsCommand, which relies on the active
  // one.
  return ended.substate == InvitesCommand::EndState::PlayGame ? JoinInvited(ended.invitation) : nullptr;
}
DeepLinkPtr Next(Menu&, const FriendsCommand& ended) {
  if (ended.result == FriendsCommand::Result::JoinInvitedGame) return JoinInvited(*InvitationManager::activeInvitation);
  return ended.result == FriendsCommand::Result::PlayGame ? To<PlayMpGameDeepLink>() : nullptr;
}

// ---- Tournaments and events
DeepLinkPtr Next(Menu&, const TournamentHomeCommand& ended) {
  using SubState = TournamentHomeCommand::SubState;
  switch (ended.curState) {
    case SubState::PlayGame: return To<PlaySpGameDeepLink>();
    case SubState::CountryClub:
    case SubState::CCJoinClub: return Club();
    case SubState::CCCreateClub: return Club(CountryClubsDeepLink::InitDisplay::CreateClub);
    default: break;
  }
  // Substates that aren't handled above end here. A visit begun through TournamentsOfPlayMenu, for
  // example, asked for PlayMenu.
  return ended.returnPanel == TournamentHomeDeepLink::ReturnPanel::PlayMenu ? To<TopMenuPlayDeepLink>() : nullptr;
}
DeepLinkPtr Next(Menu&, const TournamentQuickStartCommand& ended) {
  return ended.result == TournamentQuickStartCommand::Result::Play ? To<PlaySpGameDeepLink>() : nullptr;
}
DeepLinkPtr Next(Menu&, const Tournaments2021BracketLeaderboardCommand& ended) {
  using Result = Tournaments2021BracketLeaderboardCommand::CommandResult;
  return ended.result == Result::PLAY ? To<PlaySpGameDeepLink>() : nullptr;
}
DeepLinkPtr Next(Menu& menu, const ShootoutsActiveLandingCommand& ended) {
  using Result = ShootoutsActiveLandingCommand::DetailedResult;
  // `result` tells whether the command failed, `detailedResult` what came of it. After an error
  // null is passed on instead of the command's model.
  menu.shootoutsData->UpdateShootoutsModel(ended.result.IsError() ? nullptr : ended.GetShootoutsModel(), true);
  switch (ended.detailedResult) {
    case Result::CountryClub: return Club();
    case Result::ZazUraz:
      return StoreFrom(To<ShootoutDeepLink>([](auto& link) { link.shootoutId = SessionLogic::ActiveShootoutId(); }));
    case Result::PlayGame: menu.versusPanel = ended.versusPanel; return To<PlayMpGameDeepLink>();
    case Result::DeepLink: return ended.deepLinkResult;
    case Result::None: return nullptr;
  }
}
DeepLinkPtr Next(Menu&, const ShootoutsRoundNotificationCommand& ended) {
  return ended.result.IsSuccess() ? ended.resultDeepLink : nullptr;
}
DeepLinkPtr Next(Menu&, const WinnersCircleCommand& ended) {
  return ended.result == WinnersCircleCommand::CommandResult::PlayShot ? To<PlayMpGameDeepLink>() : nullptr;
}
DeepLinkPtr Next(Menu&, const BattleCommand& ended) {
  return ended.result == BattleCommand::Result::PlayGame ? To<PlaySpGameDeepLink>() : nullptr;
}
DeepLinkPtr Next(Menu&, const ClashNotificationCommand& ended) {
  using Result = ClashNotificationCommand::Result;
  // Home as the exit link means that CreateMPGameCommand's Next answers null if no game is played.
  if (ended.result == Result::EnterCoinGameScreen) return GameForCoins(CreateMPGameDeepLink::ExitLink::Home);
  return ended.result == Result::PlayClashGame ? To<PlaySpGameDeepLink>() : nullptr;
}
DeepLinkPtr Next(Menu& menu, const UpdateTurfWarCommand& ended) {
  if (ended.hasNews) menu.Home()->UpdateTurfWarEvent();
  return nullptr;
}
DeepLinkPtr Next(Menu&, const CountryClubCommand& ended) {
  using Type = CountryClubCommand::DeepLinkType;
  using ExitLink = CreateMPGameDeepLink::ExitLink;
  switch (ended.deepLink) {
    case Type::Tournaments: return To<CountryClubTournamentsDeepLink>();
    case Type::PlayClashEvent: return To<PlaySpGameDeepLink>();
    case Type::TurfWarGame: {
      // A game begun from the turf war display returns there: ExitLink::TurfWar travels in the
      // link, and CreateMPGameCommand's Next turns it into a TurfWarDeepLink if no game is played.
      // From any other display the way out is home.
      const bool beganThere = ended.initDisplay == CountryClubsDeepLink::InitDisplay::Turfwar;
      return GameForCoins(beganThere ? ExitLink::TurfWar : ExitLink::Home);
    }
    case Type::CountryClub: return Club();
    case Type::ZazUraz:
      // Not StoreFrom, because that sets only `back`, and this link must also open the store at
      // the passes.
      return To<ZazUrazDeepLink>([](auto& link) {
        link.startLink = TopShopDeepLink::Other;
        link.category = ItemCategory::Passes;
        link.back = Club();
      });
    case Type::GoalsLink: return ended.goalsDeepLink;
    case Type::None:
    case Type::ClashEvent: break;
  }
  // None and ClashEvent name no destination here, so the exit link of the visit to the club
  // decides.
  return ended.exitLink == CountryClubsDeepLink::ExitLink::PlayMenu ? To<TopMenuPlayDeepLink>() : nullptr;
}

// ---- The player
DeepLinkPtr Next(Menu&, const ShowProfileCommand& ended) {
  using Result = ShowProfileCommand::CommandResult;
  // Comes before the result is checked, so unused assets are unloaded on every way out of the
  // profile.
  JexResources::UnloadUnusedAssets("MainMenuCommand.OnShowProfileCommandComplete");
  if (ended.result == Result::CountryClub) return Club();
  return ended.result == Result::ZazUraz ? StoreFrom(To<ShowProfileDeepLink>()) : nullptr;
}
DeepLinkPtr Next(Menu&, const EditAvatarAndApparelCommand& ended) {
  using Result = EditAvatarAndApparelCommand::CommandResult;
  if (ended.result == Result::CountryClub) return Club();
  return ended.result == Result::ZazUraz ? StoreFrom(To<EditApparelDeepLink>()) : nullptr;
}
DeepLinkPtr Next(Menu&, const TopShopCommand& ended) {
  if (ended.result == TopShopCommand::Result::CountryClub) return Club();
  // Any result except the club or a link falls back to the place the store was opened from.
  return ended.result == TopShopCommand::Result::DeepLink ? ended.resultLink : ended.CameFrom();
}
DeepLinkPtr Next(Menu&, const BonusMenuCommand& ended) {
  return ended.result == BonusMenuCommand::CommandResult::DeepLink ? ended.deepLinkTo : nullptr;
}
// Signing out acts on the menu itself, and the answer is null either way. Both options commands
// share this, so their results must fit TopOptionsCommand's type.
static DeepLinkPtr AfterOptions(Menu& menu, TopOptionsCommand::CommandResult result) {
  if (result == TopOptionsCommand::CommandResult::Logout) menu.SignOut();
  return nullptr;
}
DeepLinkPtr Next(Menu& menu, const TopOptionsCommand& ended) { return AfterOptions(menu, ended.result); }
DeepLinkPtr Next(Menu& menu, const OptionsDesktopCommand& ended) { return AfterOptions(menu, ended.result); }
}  // namespace FeatureEnds
