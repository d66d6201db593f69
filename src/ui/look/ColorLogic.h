/*
 * Defines colours as compile-time constants, mostly from red, green and blue bytes, with a fourth
 * byte for alpha where a colour isn't opaque. Several constants repeat the value of another but
 * are written out separately, so changing one leaves its twin as it was. The header aliases and
 * the arrays at the end do follow the constants they name. OptionIdToColor picks from two of those
 * arrays, so their order is part of what an option id means.
 */
#pragma once
#include <array>
#include <string_view>

#include "engine/draw/Color.h"

// Every colour that code, rather than a template, gives to a part of a screen.
namespace ColorLogic {
// ButtonGold repeats this value, while AllMembershipsComplete and CCOwner are only 1 and 3 higher
// in blue.
inline constexpr Color Gold = Color::FromBytes(244, 185, 56);
// The same bytes appear in GreenEquipped, ButtonGreen, GameModeTeamGreen and ScorecardTeamGreen. A
// new shade has to be entered in each of them if they are to go on matching.
inline constexpr Color Green = Color::FromBytes(3, 175, 75);
// Alpha 196 of 255 is about 77 percent. FinalShotWin has the same red, green and blue without an
// alpha of its own.
inline constexpr Color GreenTransparent = Color::FromBytes(0, 165, 81, 196);
inline constexpr Color GreenMaxedApparel = Color::FromBytes(0, 255, 65);
inline constexpr Color GreenEquipped = Color::FromBytes(3, 175, 75);
inline constexpr Color Red = Color::FromBytes(255, 0, 0);
inline constexpr Color RedSemiTransparent = Color::FromBytes(156, 24, 24, 128);
// Less see-through than RedSemiTransparent: 196 / 255 is about 0.77, against about 0.5 for 128 /
// 255.
inline constexpr Color RedTransparent = Color::FromBytes(156, 24, 24, 196);
inline constexpr Color Yellow = Color::FromBytes(225, 225, 0);
inline constexpr Color LightGrey = Color::FromBytes(225, 225, 225);
inline constexpr Color RibbonGrey = Color::FromBytes(133, 130, 125);
// ButtonBlue and Azure repeat this value, and CCMember differs from it by 1 in red.
inline constexpr Color UIBlue = Color::FromBytes(71, 163, 216);
inline constexpr Color JexGreen = Color::FromBytes(138, 172, 76);
inline constexpr Color Blue = Color::FromBytes(25, 125, 227);
// White with an alpha of 0, so code that raises only the alpha brings up white and not black.
inline constexpr Color Transparent = Color::FromBytes(255, 255, 255, 0);
inline constexpr Color GenderMale = Color::FromBytes(66, 87, 145);
inline constexpr Color GenderFemale = Color::FromBytes(188, 99, 178);
inline constexpr Color AppearanceModeBlue = Color::FromBytes(72, 150, 218);
inline constexpr Color VelmoraBlack = Color::FromBytes(21, 34, 46);
inline constexpr Color ApparelCommon = Color::FromBytes(179, 179, 179);
inline constexpr Color ApparelRare = Color::FromBytes(0, 126, 255);
inline constexpr Color ApparelEpic = Color::FromBytes(180, 106, 255);
inline constexpr Color TopShopPurchase = Color::FromBytes(104, 209, 189);
inline constexpr Color TopShopRent = Color::FromBytes(239, 134, 63);
inline constexpr Color TopShopGift = Color::FromBytes(121, 87, 163);
inline constexpr Color TopShopSale = Color::FromBytes(0, 126, 255);
inline constexpr Color LimitedTimeItemColor = Color::FromBytes(171, 24, 31);
inline constexpr Color FinalShotTie = Color::FromBytes(25, 125, 227);
inline constexpr Color FinalShotWin = Color::FromBytes(0, 165, 81);
inline constexpr Color FinalShotLose = Color::FromBytes(220, 0, 0);
inline constexpr Color PhigolfAimMeterTeal = Color::FromBytes(2, 252, 232);
inline constexpr Color PhigolfLogoBackground = Color::FromBytes(34, 118, 129);
inline constexpr Color StandardBlueFont = Color::FromBytes(39, 80, 96);
inline constexpr Color BarGreen = Color::FromBytes(2, 160, 10, 210);
inline constexpr Color BarGrey = Color::FromBytes(120, 120, 120, 210);
// GreenTeam and GoldTeam differ from the GameModeTeam and ScorecardTeam colours below, which agree
// with each other, so swapping one set for the other changes what the player sees.
inline constexpr Color GreenTeam = Color::FromBytes(0, 161, 104);
inline constexpr Color GoldTeam = Color::FromBytes(160, 120, 30);
// Apart from ButtonDisabled, the button colours come in threes. The pressed colour has the
// channels of the hover colour with an alpha of 128, about half opaque, so a new hover shade needs
// the same change in its pressed twin. Here both are 110, 0, 0.
inline constexpr Color ButtonRed = Color::FromBytes(255, 0, 0);
inline constexpr Color ButtonRedHover = Color::FromBytes(110, 0, 0);
inline constexpr Color ButtonRedPressed = Color::FromBytes(110, 0, 0, 128);
inline constexpr Color ButtonRed2 = Color::FromBytes(237, 69, 60);
inline constexpr Color ButtonRed2Hover = Color::FromBytes(185, 50, 62);
inline constexpr Color ButtonRed2Pressed = Color::FromBytes(185, 50, 62, 128);
inline constexpr Color ButtonGreen = Color::FromBytes(3, 175, 75);
inline constexpr Color ButtonGreenHover = Color::FromBytes(0, 105, 31);
inline constexpr Color ButtonGreenPressed = Color::FromBytes(0, 105, 31, 128);
inline constexpr Color ButtonGold = Color::FromBytes(244, 185, 56);
inline constexpr Color ButtonGoldHover = Color::FromBytes(128, 95, 14);
inline constexpr Color ButtonGoldPressed = Color::FromBytes(128, 95, 14, 128);
inline constexpr Color ButtonBlue = Color::FromBytes(71, 163, 216);
inline constexpr Color ButtonBlueHover = Color::FromBytes(17, 80, 145);
inline constexpr Color ButtonBluePressed = Color::FromBytes(17, 80, 145, 128);
inline constexpr Color ButtonBlueGrey = Color::FromBytes(68, 78, 88);
inline constexpr Color ButtonBlueGreyHover = Color::FromBytes(20, 59, 89);
inline constexpr Color ButtonBlueGreyPressed = Color::FromBytes(20, 59, 89, 128);
inline constexpr Color ButtonGrey = Color::FromBytes(88, 88, 88);
inline constexpr Color ButtonGreyHover = Color::FromBytes(60, 60, 60);
inline constexpr Color ButtonGreyPressed = Color::FromBytes(60, 60, 60, 128);
// Lighter than ButtonGrey at rest, 130 against 88, but the two share their hover and pressed
// colours.
inline constexpr Color ButtonDarkGrey = Color::FromBytes(130, 130, 130);
inline constexpr Color ButtonDarkGreyHover = Color::FromBytes(60, 60, 60);
inline constexpr Color ButtonDarkGreyPressed = Color::FromBytes(60, 60, 60, 128);
inline constexpr Color ButtonWhite = Color::FromBytes(235, 235, 235);
inline constexpr Color ButtonWhiteHover = Color::FromBytes(160, 160, 160);
inline constexpr Color ButtonWhitePressed = Color::FromBytes(160, 160, 160, 128);
// Equal to ButtonGreyPressed and ButtonDarkGreyPressed, so colour alone doesn't tell a disabled
// button from a pressed grey one.
inline constexpr Color ButtonDisabled = Color::FromBytes(60, 60, 60, 128);
inline constexpr Color EmptyCardGrey = Color::FromBytes(130, 130, 130);
inline constexpr Color EmptyCardGradientGrey = Color::FromBytes(88, 88, 88);
inline constexpr Color ReadyCardGreen = Color::FromBytes(154, 191, 113);
inline constexpr Color ReadyCardGradientGreen = Color::FromBytes(100, 200, 160);
inline constexpr Color WaitingCardYellow = Color::FromBytes(244, 195, 65);
inline constexpr Color WaitingCardGradientYellow = Color::FromBytes(230, 165, 45);
inline constexpr Color DeclidedCardRed = Color::FromBytes(200, 24, 24);
inline constexpr Color DeclidedCardGradientRed = Color::FromBytes(165, 28, 28);
inline constexpr Color ShootoutsOfferPanelMain = Color::FromBytes(238, 134, 63);
inline constexpr Color ShootoutsOfferPanelSilver = Color::FromBytes(165, 165, 165);
inline constexpr Color ShootoutsOfferPanelGold = Color::FromBytes(242, 197, 21);
inline constexpr Color GameModeTeamGreen = Color::FromBytes(3, 175, 75);
inline constexpr Color GameModeTeamGold = Color::FromBytes(181, 151, 89);
inline constexpr Color ScorecardTeamGreen = Color::FromBytes(3, 175, 75);
inline constexpr Color ScorecardTeamGreenDark = Color::FromBytes(0, 105, 31);
inline constexpr Color ScorecardTeamGold = Color::FromBytes(181, 151, 89);
inline constexpr Color ScorecardTeamGoldDark = Color::FromBytes(130, 100, 34);
inline constexpr Color Pearl = Color::FromBytes(221, 217, 210);
inline constexpr Color Crimson = Color::FromBytes(185, 50, 62);
inline constexpr Color Marigold = Color::FromBytes(221, 153, 55);
inline constexpr Color Magenta = Color::FromBytes(221, 37, 192);
inline constexpr Color Emerald = Color::FromBytes(121, 236, 117);
inline constexpr Color Azure = Color::FromBytes(71, 163, 216);
inline constexpr Color BasicMembershipPending = Color::FromBytes(158, 216, 70);
inline constexpr Color PlusMembershipPending = Color::FromBytes(1, 182, 237);
inline constexpr Color PrimeMembershipPending = Color::FromBytes(194, 75, 242);
inline constexpr Color AllMembershipsComplete = Color::FromBytes(244, 185, 57);
inline constexpr Color CCOwner = Color::FromBytes(244, 185, 59);
inline constexpr Color CCDirector = Color::FromBytes(242, 110, 43);
inline constexpr Color CCVeteran = Color::FromBytes(158, 215, 72);
inline constexpr Color CCMember = Color::FromBytes(72, 163, 216);
inline constexpr Color CCRecruit = Color::FromBytes(193, 188, 182);
inline constexpr Color MatchPlay = Color::FromBytes(0, 201, 255);
inline constexpr Color Credits = Color::FromBytes(6, 80, 144);
inline constexpr Color CountryClubs = Color::FromBytes(25, 125, 227);
inline constexpr Color Friends = Color::FromBytes(0, 145, 152);
inline constexpr Color BonusInbox = Color::FromBytes(102, 98, 245);
inline constexpr Color Options = Color::FromBytes(20, 59, 89);
inline constexpr Color PlayerProfile = Color::FromBytes(17, 80, 145);
inline constexpr Color Equipment = Color::FromBytes(121, 87, 163);
inline constexpr Color Tournaments = Color::FromBytes(39, 152, 86);

// Headers: their alpha is far beyond 1, so they are drawn opaque, and stay so while they fade.
inline constexpr Color DefaultHeader = Color::FromBytes(4, 24, 34).WithAlpha(128);
// The nine names from here on are aliases, so a change to DefaultHeader reaches them all. Giving
// one of them a colour of its own means replacing its alias with a value.
inline constexpr Color EquimentHeader = DefaultHeader;
inline constexpr Color ProfileHeader = DefaultHeader;
// Holds the dark blue 4, 24, 34 of DefaultHeader, not a grey.
inline constexpr Color MidToneGrey = DefaultHeader;
inline constexpr Color SponsorHeader = DefaultHeader;
inline constexpr Color GameSelection = DefaultHeader;
inline constexpr Color RoomSelection = DefaultHeader;
inline constexpr Color TieredSpender = DefaultHeader;
inline constexpr Color BonusHeader = DefaultHeader;
inline constexpr Color PhigolfOptionsHeader = DefaultHeader;

// FromRgb takes the channels as one number, with two hex digits each for red, green and blue:
// 0xDBDDDE is 219, 221, 222.
inline constexpr Color MyOfferBundlesColor = Color::FromRgb(0xDBDDDE);
inline constexpr Color MyOfferStarterBundlesColor = Color::FromRgb(0xFFFFFF);
inline constexpr Color MyOffersSecretCacheColor = Color::FromRgb(0x7ADAF5);
inline constexpr Color OptionsLabel = Color::FromRgb(0x152231);
inline constexpr Color GreenSpeedLabel = Color::FromRgb(0x308DC2);

// The tones run from light to dark. Their numbers are the ones that option ids use, so "skin_3" is
// 165, 114, 74, and reordering them would change the colour behind an existing id.
inline constexpr Color Skintone1 = Color::FromBytes(211, 173, 136);
inline constexpr Color Skintone2 = Color::FromBytes(194, 146, 101);
inline constexpr Color Skintone3 = Color::FromBytes(165, 114, 74);
inline constexpr Color Skintone4 = Color::FromBytes(142, 86, 54);
inline constexpr Color Skintone5 = Color::FromBytes(120, 64, 34);
inline constexpr Color Skintone6 = Color::FromBytes(76, 44, 16);
inline constexpr Color HairColor1 = Color::FromBytes(15, 15, 15);
// Has the value of Skintone6, as HairColor3 has that of Skintone3. They are separate constants, so
// tuning a skin tone leaves the hair alone.
inline constexpr Color HairColor2 = Color::FromBytes(76, 44, 16);
inline constexpr Color HairColor3 = Color::FromBytes(165, 114, 74);
inline constexpr Color HairColor4 = Color::FromBytes(170, 70, 25);
inline constexpr Color HairColor5 = Color::FromBytes(212, 181, 114);
inline constexpr Color HairColor6 = Color::FromBytes(150, 150, 150);
// OptionIdToColor accepts the numbers 1 to 6 without asking the array for its size. With fewer
// than six entries here or in HairColors it would read past the end, and a seventh would stay out
// of reach until that limit is raised.
inline constexpr std::array SkinColors{Skintone1, Skintone2, Skintone3, Skintone4, Skintone5, Skintone6};
inline constexpr std::array HairColors{HairColor1, HairColor2, HairColor3, HairColor4, HairColor5, HairColor6};
// Positions count from 0, so index 1 is Crimson, and inserting a colour shifts the ones after it.
inline constexpr std::array WinnersCircleTargetColors{Pearl, Crimson, Marigold, Magenta, Emerald, Azure};

// "skin_3" and "hairColor_1" are indexes into SkinColors and HairColors, counted from 1. Returns white for other ids.
Color OptionIdToColor(std::string_view id);
}  // namespace ColorLogic
