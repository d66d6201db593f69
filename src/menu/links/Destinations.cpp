/*
 * Decides which command the main menu runs for a link. Find looks up the link's dynamic type in a
 * table, and the row's function returns a Feature: a command with a follow-up step, a command to
 * leave the menu for, a refusal text, or nothing to run. Most rows wrap their command with Start,
 * which leaves the next step to FeatureEnds. Functions that depend on an event, the config or the
 * account check this first and refuse with a message, since links are often made without such
 * checks. Nothing here runs a command; that is up to the caller.
 */
#include "menu/links/Destinations.h"

#include <map>
#include <typeindex>

#include "account/care/SaveAccountDeepLink.h"
#include "account/care/SaveAccountPromptCommand.h"
#include "avatar/EditApparelDeepLink.h"
#include "clubs/CCLogic.h"
#include "clubs/levels/CountryClubLevelUpCommand.h"
#include "core/config/MobileConfigRepository.h"
#include "core/logging/DebugUtils.h"
#include "core/strings/StringTable.h"
#include "menu/TopHomeMenuCommand.h"
#include "menu/TopMainMenuCommand.h"
#include "menu/links/DeepLinkFactory.h"
#include "menu/links/DeepLinkReceiver.h"
#include "menu/links/FeatureEnds.h"
#include "menu/links/PlayMenuDeepLinks.h"
#include "menu/links/Targets.h"
#include "multiplayer/GameDeepLinks.h"
#include "multiplayer/game/PlayMpGameCommand.h"
#include "options/OptionsDeepLink.h"
#include "play/game/PlaySpGameCommand.h"
#include "player/ShowProfileDeepLink.h"
#include "progression/goals/GoalsDeepLink.h"
#include "progression/levels/LevelAndTierUpCommand.h"
#include "services/credits/EarnCreditsCommand.h"
#include "services/credits/EarnCreditsDeepLink.h"
#include "shop/catalogue/purchase/PurchaseFlowCommand.h"
#include "shop/gear/sponsors/SponsorshipCommand.h"
#include "shop/gear/sponsors/SponsorshipDeepLink.h"
#include "shop/promotions/spender/TieredSpenderDeepLink.h"
#include "shop/promotions/spender/TieredSpenderHomeCommand.h"
#include "social/SocialDeepLinks.h"
#include "state/devices/SwingDeviceManager.h"
#include "state/game/GameSession.h"
#include "state/player/PlayerLogic.h"
#include "state/player/PlayerRules.h"
#include "state/session/SessionLogic.h"
#include "tournaments/TournamentData.h"
#include "tournaments/TournamentDeepLinks.h"
#include "tournaments/TournamentLogic.h"
#include "tutorial/TutorialDeepLinks.h"
#include "tutorial/training/PlayFTECommand.h"
#include "ui/device/DeviceLogic.h"
#include "venue/VelmoraDeepLinks.h"
#include "venue/room/VelMoraRoomCommand.h"

namespace Destinations {
using Menu = TopMainMenuCommand;
using Open = std::function<Feature(Menu& menu, const DeepLinkPtr& link)>;
using Row = std::pair<const std::type_index, Open>;

// Makes a row from a function that takes the concrete link type. The cast is unchecked, but it
// holds because Find only calls a row for a link of exactly this type. Named functions let the
// compiler deduce Link; generic lambdas need it spelled out.
template <class Link>
static Row For(Feature (*open)(Menu& menu, const std::shared_ptr<Link>& link)) {
  return {typeid(Link),
          [open](Menu& menu, const DeepLinkPtr& link) { return open(menu, std::static_pointer_cast<Link>(link)); }};
}
// T preserves the concrete command type up to the call of FeatureEnds::Next. Passing a base
// reference instead would lose it.
template <class T>
static Feature Start(const Ref<T>& command) {
  return {command, [command](Menu& menu) { return FeatureEnds::Next(menu, *command); }};
}
// For games that take the place of the menu: there is no follow-up step, and the flag marks the
// departure.
static Feature LeaveFor(const Ref<BaseCommand>& game) { return {game, nullptr, true}; }

// Holds only the translated reason and no command.
static Feature Refuse(const char* reason) {
  Feature nowhere;
  nowhere.refusal = StringTable::GetExpandedString(reason);
  return nowhere;
}

// The link tells the play menu which page to show. It is null for TopMenuPlayDeepLink, which asks
// for no particular page.
static Feature OpenPlayMenu(Menu& menu, const DeepLinkPtr& link) {
  return Start(TopMenuPlayCommand::Create(&menu, menu.shootoutsData->CheckShootoutsModel(), link));
}
// Starts the round that has been set up. Without one, the player chooses a course first.
static Feature PlayAlone(Menu& menu, const std::shared_ptr<PlaySpGameDeepLink>&) {
  if (SessionLogic::InGame()) return LeaveFor(PlaySpGameCommand::Create(nullptr));
  return OpenPlayMenu(menu, Targets::To<SinglePlayerCourseSelectionDeepLink>());
}
// Shared by the links to the tournament home and to club tournaments; the command gets the base
// type and has to tell them apart.
static Feature OpenTournaments(Menu& menu, const DeepLinkPtr& link) {
  return Start(TournamentHomeCommand::Create(&menu, *link));
}
// Uses the tournament data that is already loaded, or else only the id.
static Feature OpenBracketOfGame(Menu& menu, const std::shared_ptr<TournamentBracketLeaderboardDeepLink>& link) {
  const std::string& id = link->tournamentId;
  // Converts by number, so the values of both enums have to agree for tournament games.
  const auto type = TournamentType(int(link->gameSession->gameType));
  // The sources are tried in order: tournaments of this type in the bracket calendar, then club
  // tournaments, then the details map. The first hit is used.
  std::shared_ptr<BaseTournamentData> played = TournamentLogic::GetTournamentData(id, type, EventCalendarType::Bracket);
  if (!played) played = TournamentLogic::GetCountryClubTournamentData(id);
  const auto& details = *TournamentLogic::tournamentDetailsDataMap;
  if (const auto known = details.find(id); !played && known != details.end()) played = known->second;
  if (!played) {
    // With just the id, the leaderboard command can still be created.
    played = std::make_shared<BaseTournamentData>();
    played->id = id;
  }
  return Start(Tournaments2021BracketLeaderboardCommand::Create(&menu, played));
}
static Feature OpenGameForCoins(Menu&, const DeepLinkPtr& link) {
  // Checked here because all four links to coin games pass through this function.
  if (!MobileConfigRepository::Vars().multiplayer.isEnabled) return Refuse("error.text.noMultiplayer");
  return Start(CreateMPGameCommand::Create(nullptr, link));
}
static Feature JoinGame(Menu& menu, const std::shared_ptr<JoinMPGameDeepLink>& link) {
  menu.DestroyAvatar();
  // The link must carry an invitation, as it is dereferenced without a check. With an auto lobby
  // the player joins the session directly; otherwise the game mode screen receives the invitation.
  const auto& invitation = link->invitation;
  if (invitation->UseAutoLobby()) return Start(JoinMpGameCommand::Create(&menu, invitation->actorSessionId));
  return Start(GameModeCommand::Create(&menu, invitation));
}
static Feature JoinVenueGame(Menu& menu, const std::shared_ptr<JoinVelmoraGameDeepLink>& link) {
  menu.DestroyAvatar();
  return Start(JoinVelmoraGameCommand::Create(&menu, link->actorSessionId, false));
}
static Feature PlayAgainstOthers(Menu& menu, const std::shared_ptr<PlayMpGameDeepLink>&) {
  // Hands the versus panel over to the game and leaves the menu's pointer null, so the menu no
  // longer holds it.
  return LeaveFor(PlayMpGameCommand::Create(nullptr, std::exchange(menu.versusPanel, nullptr)));
}

// A club's turf war pauses while its other event, the battle, is running.
static Feature OpenTurfWar(Menu& menu, const std::shared_ptr<TurfWarDeepLink>&) {
  if (PlayerLogic::ActiveCCEvent()) return Refuse("error.text.inactiveEvent");
  // If the turf war can be activated, the update command comes first. Otherwise the club screen
  // opens on its turf war display.
  if (CCLogic::canActivateTurfWar()) {
    const auto update = UpdateTurfWarCommand::Create(&menu);
    update->options.message = StringTable::GetString("webrequest.statusTurfWar");
    return Start(update);
  }
  CountryClubsDeepLink club;
  club.initDisplay = CountryClubsDeepLink::InitDisplay::Turfwar;
  return Start(CountryClubCommand::Create(&menu, club));
}
static Feature OpenBattle(Menu& menu, const std::shared_ptr<BattleDeepLink>&) {
  // The reverse of the check in OpenTurfWar, so at any time one of the two links is refused.
  if (!PlayerLogic::ActiveCCEvent()) return Refuse("error.text.inactiveEvent");
  return Start(BattleCommand::Create(&menu));
}
static Feature OpenShootout(Menu& menu, const std::shared_ptr<ShootoutDeepLink>& link) {
  // A link with its own id skips the check for an active shootout and loads the model for that id.
  // Without an id there must be an active one, whose model is then used.
  if (link->shootoutId.empty() && SessionLogic::ActiveShootoutId().empty()) return Refuse("error.text.inactiveEvent");
  return Start(ShootoutsBaseCommand::CreateShootoutsRootCommand<ShootoutsActiveLandingCommand>(
      &menu, link->shootoutId.empty() ? menu.shootoutsData->CheckShootoutsModel()
                                      : menu.shootoutsData->CheckShootoutsModel(link->shootoutId)));
}
static Feature OpenWinnersCircle(Menu& menu, const std::shared_ptr<WinnersCircleDeepLink>&) {
  // Needed although some links are made only during the event: the goal
  // "EVENT_PLAY_WINNERS_CIRCLE" creates its link without asking.
  if (!SessionLogic::HasWinnersCircleEvent()) return Refuse("error.text.inactiveEvent");
  return Start(WinnersCircleCommand::Create(&menu));
}
static Feature OpenTieredSpender(Menu& menu, const std::shared_ptr<TieredSpenderDeepLink>&) {
  if (!SessionLogic::HasRunningTieredSpenderEvent()) return Refuse("error.text.inactiveEvent");
  return Start(TieredSpenderHomeCommand::Create(&menu));
}
static Feature OpenLevelUp(Menu& menu, const std::shared_ptr<LevelUpDeepLink>&) {
  const auto notices = LevelAndTierUpCommand::Create(&menu);
  notices->levelUpTitle = StringTable::GetString("LevelUp");
  return Start(notices);
}
static Feature OpenSaveAccount(Menu& menu, const std::shared_ptr<SaveAccountDeepLink>&) {
  // Only accounts that aren't bound yet can be saved; others get a message instead of the prompt.
  if (!PlayerLogic::UnBindedPlayer()) return Refuse("SaveAccountPrompt.AlreadyBound");
  return Start(SaveAccountPromptCommand::Create(&menu, SaveAccountPromptCommand::DialogVariation::Default));
}
static Feature OpenBonusMenu(Menu& menu, const BonusMenuDeepLink& link) {
  auto* open = menu.gameObject->FindInChildren<BonusMenuCommand>();
  // Relies on the order of the states: from Exited on, the menu is closing and can't follow a
  // link, so a new one is created.
  if (!open || open->GetState() >= BaseCommand::State::Exited) return Start(BonusMenuCommand::Create(&menu, link));
  // Screens of the header lie on top of the bonus menu and would hide the section that it is about
  // to show.
  if (HeaderCommand* header = HeaderCommand::Instance()) header->CloseScreens();
  open->Follow(link);
  // The open menu has already taken the link, so there is no command to start.
  return {};
}
static Feature OpenPurchaseFlow(Menu& menu, const std::shared_ptr<PurchaseFlowDeepLink>& link) {
  return Start(PurchaseFlowCommand::CreateForBalances(&menu, link->linkPage));
}

// Row for a link that only opens its feature.
template <class Link, class Command>
static Row Opens() {
  return For<Link>([](Menu& menu, const auto&) { return Start(Command::Create(&menu)); });
}
static Feature Train(Menu&, const std::shared_ptr<PlayFTEDeepLink>&) {
  // Training isn't available with a swing device, so the player stays in the menu and gets a
  // message.
  if (SwingDeviceManager::IsDeviceMode()) return Refuse("device.noTraining");
  return LeaveFor(PlayFTECommand::Create(nullptr));
}

// Row for a link whose fields the command needs at creation; the command must accept the concrete
// link type.
template <class Link, class Command>
static Row OpensWith() {
  return For<Link>([](Menu& menu, const auto& link) { return Start(Command::Create(&menu, *link)); });
}
// Row for a function that takes the base link. Unlike For, it needs no cast, so several link types
// can share one function.
template <class Link>
static Row Opens(Feature (*open)(Menu& menu, const DeepLinkPtr& link)) {
  return {typeid(Link), open};
}

// Built on the first call, which avoids any dependence on the order of static initialisation. The
// keys are exact types: a link class derived from another isn't found under its base and needs its
// own row. If a type were listed twice, the map would keep just one row.
static const std::map<std::type_index, Open>& Rows() {
  static const std::map<std::type_index, Open> rows{
      For<TopMenuPlayDeepLink>([](Menu& menu, const auto&) { return OpenPlayMenu(menu, nullptr); }),
      Opens<SinglePlayerCourseSelectionDeepLink>(OpenPlayMenu),
      Opens<GameModeDeepLink>(OpenPlayMenu),
      OpensWith<SinglePlayerCourseGameTypeDeepLink, GameSelectionCommand>(),
      For(PlayAlone),
      For(Train),
      For<EnterMandatoryFTEDeepLink>([](Menu&, const auto&) { return Feature(); }),

      Opens<CreateMPGameDeepLink>(OpenGameForCoins),
      Opens<CoinRoomDeepLink>(OpenGameForCoins),
      Opens<CoinRoomFteDeepLink>(OpenGameForCoins),
      Opens<CoinRoomSelectionDeepLink>(OpenGameForCoins),
      For<InvitesDeepLink>([](Menu& menu, const auto& link) {
        const auto invites = InvitesCommand::Create(&menu);
        // Set before Start, so the command has the invitation by the time it runs.
        invites->invitation = link->invitation;
        return Start(invites);
      }),
      For(JoinGame),
      For(PlayAgainstOthers),
      For(JoinVenueGame),
      For<VelmoraRoomDeepLink>([](Menu&, const auto&) { return LeaveFor(VelMoraRoomCommand::Create(nullptr, false)); }),

      Opens<TournamentHomeDeepLink>(OpenTournaments),
      Opens<CountryClubTournamentsDeepLink>(OpenTournaments),
      For(OpenBracketOfGame),
      For<TournamentQuickStartDeepLink>([](Menu& menu, const auto& link) {
        return Start(TournamentQuickStartCommand::Create(&menu, false, link->tournamentId, link->gameSession));
      }),

      For(OpenShootout),
      For<ShootoutHookDeepLink>([](Menu& menu, const auto& link) { return Start(link->createCommand(&menu)); }),
      For<ShootoutsRoundNotificationDeepLink>([](Menu& menu, const auto& link) {
        return Start(ShootoutsRoundNotificationCommand::Create(&menu, nullptr, link->shootoutsRoundNotification));
      }),
      For(OpenWinnersCircle),
      OpensWith<ClashNotificationEndDeepLink, ClashNotificationCommand>(),
      For(OpenTurfWar),
      For(OpenBattle),

      OpensWith<CountryClubsDeepLink, CountryClubCommand>(),
      Opens<CountryClubLevelUpDeepLink, CountryClubLevelUpCommand>(),
      Opens<FriendsDeepLink, FriendsCommand>(),

      For<ShowProfileDeepLink>([](Menu& menu, const auto& link) {
        // Always shows the current player; the link only chooses the category.
        const auto profile = ShowProfileCommand::Create(&menu, PlayerLogic::CurrentPlayer(), link->category);
        profile->allowSellingEquipment = profile->allowAutoEquip = true;
        profile->followsResult = false;
        return Start(profile);
      }),
      For<AvatarCustomizationDeepLink>([](Menu& menu, const auto&) {
        using View = AvatarCustomizationCommand::StartUpView;
        return Start(AvatarCustomizationCommand::Create(&menu, View::Avatar, true));
      }),
      For<EditApparelDeepLink>([](Menu& menu, const auto&) {
        using View = AvatarCustomizationCommand::StartUpView;
        return Start(EditAvatarAndApparelCommand::Create(&menu, View::Apparel));
      }),
      For(OpenLevelUp),

      OpensWith<ZazUrazDeepLink, TopShopCommand>(),
      For(OpenPurchaseFlow),
      Opens<EarnCreditsDeepLink, EarnCreditsCommand>(),
      For<BonusMenuDeepLink>([](Menu& menu, const auto& link) { return OpenBonusMenu(menu, *link); }),
      For<GoalsDeepLink>([](Menu& menu, const auto&) {
        // Goals are a section of the bonus menu, so an open bonus menu switches to them instead of
        // being opened twice.
        BonusMenuDeepLink bonuses;
        bonuses.startSection = BonusMenuDeepLink::Section::Goals;
        return OpenBonusMenu(menu, bonuses);
      }),
      OpensWith<SponsorshipDeepLink, SponsorshipCommand>(),
      For(OpenTieredSpender),

      For<OptionsDeepLink>([](Menu& menu, const auto&) {
        // Both branches return a Feature, which lets the two unrelated command types share one
        // expression.
        return DeviceLogic::IsDesktopBuild() ? Start(OptionsDesktopCommand::Create(&menu))
                                             : Start(TopOptionsCommand::Create(&menu));
      }),
      For(OpenSaveAccount),
      For<AddressDeepLink>([](Menu& menu, const auto& link) { return Find(menu, DeepLinkReceiver::Resolve(*link)); }),
      For<UnknownDeepLink>([](Menu&, const auto&) { return Refuse("DeepLink.Unknown"); }),
  };
  return rows;
}

// The link must not be null. An AddressDeepLink comes back here once: its row resolves the address
// and searches again with the result, which is a concrete target or UnknownDeepLink. For
// "tourney/42" the second search finds the row of TournamentHomeDeepLink.
Feature Find(TopMainMenuCommand& menu, const DeepLinkPtr& link) {
  const DeepLink& target = *link;
  const auto row = Rows().find(typeid(target));
  if (row != Rows().end()) return row->second(menu, link);
  DebugUtils::LogError("Unhandled Deep Link: " + TypeName(typeid(target)));
  // A link type without a row is only logged; the empty result carries neither a command nor a
  // message for the player.
  return {};
}
}  // namespace Destinations
