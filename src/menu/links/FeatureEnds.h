/*
 * Declares one function, Next, overloaded for each command whose end needs a decision, plus a
 * fallback for the rest. The compiler picks the overload from the static type of `ended`, so a
 * caller must still know the concrete command when it asks. `ended` is read only, while `menu` may
 * be changed, for example to receive a versus panel before a match.
 */
#pragma once
#include "avatar/editor/AvatarCustomizationCommand.h"
#include "avatar/editor/EditAvatarAndApparelCommand.h"
#include "clubs/CountryClubCommand.h"
#include "events/UpdateTurfWarCommand.h"
#include "events/circle/WinnersCircleCommand.h"
#include "events/clash/BattleCommand.h"
#include "events/clash/ClashNotificationCommand.h"
#include "events/shootouts/landing/ShootoutsActiveLandingCommand.h"
#include "events/shootouts/notice/ShootoutsRoundNotificationCommand.h"
#include "menu/TopMenuPlayCommand.h"
#include "multiplayer/match/CreateMPGameCommand.h"
#include "multiplayer/match/JoinMpGameCommand.h"
#include "multiplayer/settings/GameModeCommand.h"
#include "options/OptionsDesktopCommand.h"
#include "play/game/select/GameSelectionCommand.h"
#include "player/profile/ShowProfileCommand.h"
#include "shop/promotions/bonus/BonusMenuCommand.h"
#include "shop/store/browse/TopShopCommand.h"
#include "social/friends/FriendsCommand.h"
#include "social/invitations/InvitesCommand.h"
#include "tournaments/TournamentQuickStartCommand.h"
#include "tournaments/brackets/Tournaments2021BracketLeaderboardCommand.h"
#include "tournaments/home/TournamentHomeCommand.h"
#include "venue/entry/JoinVelmoraGameCommand.h"

// A forward declaration is enough, because the menu is only passed by reference here.
class TopMainMenuCommand;

// Returns the link to follow after a feature, depending on its result. Null leads home.
namespace FeatureEnds {
// A command that derives from BaseCommand and has no overload of its own lands here. So does a
// concrete command passed as a plain BaseCommand reference, which then loses its result without
// any error. A new overload must be declared in this header: if it were only defined in the .cpp,
// other files would still compile and quietly use this one.
inline DeepLinkPtr Next(TopMainMenuCommand&, const BaseCommand&) { return nullptr; }  // for all other features
DeepLinkPtr Next(TopMainMenuCommand& menu, const TopMenuPlayCommand& ended);
DeepLinkPtr Next(TopMainMenuCommand& menu, const GameSelectionCommand& ended);
// `menu` receives the versus panel if the command has one.
DeepLinkPtr Next(TopMainMenuCommand& menu, const CreateMPGameCommand& ended);
DeepLinkPtr Next(TopMainMenuCommand& menu, const JoinMpGameCommand& ended);
DeepLinkPtr Next(TopMainMenuCommand& menu, const GameModeCommand& ended);
DeepLinkPtr Next(TopMainMenuCommand& menu, const JoinVelmoraGameCommand& ended);
DeepLinkPtr Next(TopMainMenuCommand& menu, const InvitesCommand& ended);
DeepLinkPtr Next(TopMainMenuCommand& menu, const FriendsCommand& ended);

DeepLinkPtr Next(TopMainMenuCommand& menu, const TournamentHomeCommand& ended);
DeepLinkPtr Next(TopMainMenuCommand& menu, const TournamentQuickStartCommand& ended);
DeepLinkPtr Next(TopMainMenuCommand& menu, const Tournaments2021BracketLeaderboardCommand& ended);
// Updates the menu's shootouts data whatever the result, with null after an error.
DeepLinkPtr Next(TopMainMenuCommand& menu, const ShootoutsActiveLandingCommand& ended);
DeepLinkPtr Next(TopMainMenuCommand& menu, const ShootoutsRoundNotificationCommand& ended);
DeepLinkPtr Next(TopMainMenuCommand& menu, const WinnersCircleCommand& ended);
DeepLinkPtr Next(TopMainMenuCommand& menu, const BattleCommand& ended);
DeepLinkPtr Next(TopMainMenuCommand& menu, const ClashNotificationCommand& ended);
// Returns null in every case and is called for its effect on the home menu.
DeepLinkPtr Next(TopMainMenuCommand& menu, const UpdateTurfWarCommand& ended);
DeepLinkPtr Next(TopMainMenuCommand& menu, const CountryClubCommand& ended);

DeepLinkPtr Next(TopMainMenuCommand& menu, const ShowProfileCommand& ended);
DeepLinkPtr Next(TopMainMenuCommand& menu, const EditAvatarAndApparelCommand& ended);
DeepLinkPtr Next(TopMainMenuCommand& menu, const TopShopCommand& ended);
DeepLinkPtr Next(TopMainMenuCommand& menu, const BonusMenuCommand& ended);
DeepLinkPtr Next(TopMainMenuCommand& menu, const TopOptionsCommand& ended);
DeepLinkPtr Next(TopMainMenuCommand& menu, const OptionsDesktopCommand& ended);

// Link to a coin game. New players start with the tutorial's games.
DeepLinkPtr FirstGameForCoins(CreateMPGameDeepLink::ExitLink exit);
}  // namespace FeatureEnds
