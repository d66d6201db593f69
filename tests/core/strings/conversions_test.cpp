/*
 * Pins how server texts, enum values and localized texts turn into one another, and which language
 * a player gets. The fixture loads English before each test, because many expectations are read
 * from that table. The parsers checked here answer unknown input with a default value or an empty
 * text and do not throw. The language test builds up state as it goes, first in the client session
 * and then in the settings, so its order matters.
 */
#include <gtest/gtest.h>

#include "core/strings/EnumConverter.h"
#include "core/strings/EnumHelper.h"
#include "core/strings/LocalizationLogic.h"
#include "core/strings/StringTable.h"
#include "core/strings/ZuzuStrings.h"
#include "core/terms/JexMembershipStatus.h"
#include "core/terms/SwingType.h"
#include "core/terms/WearableSlot.h"
#include "engine/files/Settings.h"
#include "engine/object/World.h"
#include "multiplayer/settings/GameModeTexts.h"
#include "net/transport/ClientSession.h"
#include "shop/catalogue/DepartmentTexts.h"
#include "state/player/Player.h"
#include "state/player/PlayerLogic.h"

namespace {
struct Conversions : testing::Test {
  World world;
  Conversions() { StringTable::SetLanguageByCode("en"); }
};
}  // namespace

TEST_F(Conversions, ParseServerTextsIntoEnums) {
  using namespace EnumConverter;
  // Case and spaces are ignored when a tier is read, but a hyphen is not, so Tour-Master falls
  // back to Default.
  for (const char* text : {"Tour Master", "tourmaster", "TOURMASTER"})
    EXPECT_EQ(StringItemToTier(text), Tier::TourMaster);
  EXPECT_EQ(StringItemToTier("Tour-Master"), Tier::Default);
  EXPECT_EQ(TierItemToString(Tier::Default), "ALL");
  EXPECT_EQ(TierItemToString(Tier::None), "");

  // Several wordings lead to one speed, and an empty text means Standard. The spelling CHAMIONSHIP
  // is deliberate input: the parser must accept it.
  const std::pair<const char*, GreenSpeed> greens[] = {{"Very Slow", GreenSpeed::Slow},
                                                       {"insanely fast", GreenSpeed::UltraFast},
                                                       {"CHAMIONSHIP", GreenSpeed::Championship},
                                                       {"", GreenSpeed::Standard}};
  for (const auto& [text, speed] : greens) EXPECT_EQ(StringToGreenSpeed(text), speed) << text;
  EXPECT_EQ(GreenSpeedToString(GreenSpeed::Faster, true, false), "Tourney");
  EXPECT_EQ(StringToWindSpeed("High"), WindSpeed::Fast);
  EXPECT_EQ(StringToWindSpeed("Moderate"), WindSpeed::Default);
  EXPECT_EQ(StringToAccuracyRegion("SweetLeft"), AccuracyRegion::SweetLeft);
  EXPECT_EQ(StringToWearableSlot("hat"), WearableSlot::Head);
  // This trip does not return to its start: the text written for Tracked is read as Ranked, so the
  // text cannot tell the two modes apart.
  EXPECT_EQ(StringToGameMode(GameModeToString(GameMode::Tracked)), GameMode::Ranked);
  EXPECT_EQ(ItemCategoryToZazUrazType(ItemCategory::Irons), ZazUrazLogic::ZazUrazDepartment::Clubs);
  // Any has no fixed number of holes, which is told by an empty optional and not by zero.
  EXPECT_EQ(TryGetHoleCount(MpGameIdentifier::HoleGroup::Any), std::nullopt);
  EXPECT_EQ(TryGetHoleCount(MpGameIdentifier::HoleGroup::Random5), 5);
}

TEST_F(Conversions, RoundTripThroughLocalizedTexts) {
  using namespace EnumConverter;
  for (const Tier tier : {Tier::Hack, Tier::TourPro, Tier::Champion}) {
    EXPECT_EQ(LocalizedStringItemToTier(TierItemToLocalizedString(tier)), tier);
  }
  for (const ItemSortOrder order : {ItemSortOrder::Price, ItemSortOrder::Newest, ItemSortOrder::All}) {
    EXPECT_EQ(ZazUrazSearchToEnum(ZazUrazSearchToString(order)), order);
  }
  // The space after the dot belongs to the key; without it another key would be looked up.
  EXPECT_EQ(StringToHoleGroup(StringTable::GetExpandedString("Course. Random5")), MpGameIdentifier::HoleGroup::Random5);
  EXPECT_EQ(GreenSpeedToStringWithValue(GreenSpeed::Standard, true, false), ZuzuStrings::greenSpeedStandard() + " 7.9");
}

TEST_F(Conversions, StepThroughEnumerations) {
  EXPECT_EQ(EnumHelper::NextValue(GameMode::Tracked), GameMode::Ranked);
  EXPECT_EQ(EnumHelper::PrevValue(GameMode::Ranked), GameMode::Tracked);
  // 99 is no enumerator of GameMode. Its index is -1, yet NextValue still gives a real mode.
  EXPECT_EQ(EnumHelper::NextValue(GameMode(99)), GameMode::Ranked);
  EXPECT_EQ(EnumHelper::ToIndex(GameMode(99)), -1);
}

TEST_F(Conversions, BuildTextsForTapsMonthsAndDevices) {
  // {1} stands for the capitalized word and {0} for the small one, wherever they appear in the
  // text.
  EXPECT_EQ(ZuzuStrings::TapOrClick("{1} here, or {0} there"), "Tap here, or tap there");
  EXPECT_EQ(ZuzuStrings::TapOrClick("plain"), "plain");
  // An invalid month gives an empty text here, unlike IntToShortMonthName in DateTimeHelper, which
  // answers with a message.
  EXPECT_EQ(ZuzuStrings::ShortMonth(13), "");
  // Equal devices give no error. For a mismatch just the device's name is searched for, so the
  // rest of the message may change.
  EXPECT_EQ(ZuzuStrings::GetSwingDeviceMismatchError(SwingDeviceType::SkyTrak, SwingDeviceType::SkyTrak), "");
  const std::string error = ZuzuStrings::GetSwingDeviceMismatchError(SwingDeviceType::SkyTrak, SwingDeviceType::None);
  EXPECT_NE(error.find(ZuzuStrings::GetSwingDeviceString(SwingDeviceType::SkyTrak)), std::string::npos) << error;
}

TEST_F(Conversions, FollowThePlayersLanguage) {
  using namespace LocalizationLogic;
  EXPECT_EQ(AllLanguages(),
            (std::vector{LanguageId::English, LanguageId::French, LanguageId::Spanish, LanguageId::German}));
  // Without an active player the code is empty while the id falls back to English, and that
  // fallback does not count as having selected the default language.
  EXPECT_EQ(languageCode(), "");
  EXPECT_EQ(languageId(), LanguageId::English);
  EXPECT_FALSE(IsDefaultLanguageSelected());
  const auto player = ClientSession::Instance().activePlayer = std::make_shared<Player>();
  // Setting the field is enough: the code is read from the active player when asked for, with no
  // call to reload.
  player->prefferedLanguage = LanguageId::French;
  EXPECT_EQ(languageCode(), "fr");

  // A saved code that is not among the supported languages is read as en.
  Settings::SetText("language.savedLanguageCode", "xx");
  EXPECT_EQ(savedLanguageCode(), "en");
  Settings::SetText("language.savedLanguageCode", "de");
  EXPECT_EQ(savedLanguageCode(), "de");

  // PigLatin is not in AllLanguages, and asking for it leaves the table in English.
  SetStringTable(LanguageId::PigLatin);
  EXPECT_EQ(StringTable::LanguageCode(), "en");
  // Valid indexes run from 0 to one below numberOfLanguages; on either side the answer is null.
  EXPECT_EQ(GetLanguageDefByIndex(-1), nullptr);
  EXPECT_EQ(GetLanguageDefByIndex(numberOfLanguages()), nullptr);
  EXPECT_EQ(ClubTypeToString("wood"), "");
  for (const char* wedge : {"PW", "AW", "SW", "LW"})
    EXPECT_EQ(ClubTypeToString(wedge), StringTable::GetString("Generic.wedges"));
  // A rental of one day is shown as 2 days for a Premier member. The asterisk is a plain character
  // of the key, not a wildcard.
  EXPECT_EQ(ConvertRentalTimePeriod(ItemRentalDuration::Day1, JexMembershipStatus::Premier),
            StringTable::GetFormattedString("Time.*Days", "2"));
}
