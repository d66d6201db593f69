/*
 * Parses small pieces of the mobile configuration and checks the values, defaults and lookups that
 * follow from them. Some tests read the parsed structure directly; others add it to the repository
 * first, because the lookup they need works on the configuration in use. The rules that depend on
 * time or on the player get a clock set by hand or an active player in the session.
 */
#include <gtest/gtest.h>

#include "core/config/MobileConfigRepository.h"
#include "engine/data/XmlFields.h"
#include "engine/object/Clock.h"
#include "engine/object/World.h"
#include "net/transport/ClientSession.h"
#include "services/VideoAdProvider.h"
#include "state/player/CourseUnlockMode.h"
#include "state/player/Player.h"

// Adds the root element, so that each test writes only the members it is about.
static MobileConfigVars Read(const std::string& content) {
  return ParseXml<MobileConfigVars>("<appMobileConfig>" + content + "</appMobileConfig>");
}

TEST(MobileConfig, HasDefaultsForWhatAFileLacks) {
  World world;
  const MobileConfigVars config = Read("");
  EXPECT_EQ(config.settings.defaultPollingRate, 30);
  EXPECT_EQ(config.lowMemoryDevice.threshold, 1'000'000'000u);
  // Whole sections that are absent stay empty, unlike the settings above, which exist with default
  // values.
  EXPECT_FALSE(config.advertisement || config.enabledGameModes || config.ccPassDef);
}

TEST(MobileConfig, ReadsEveryKindOfMember) {
  World world;
  // Contains an unknown attribute, empty values and mixed spellings on purpose; none of them may
  // make the parser give up.
  const MobileConfigVars config = Read(R"(
    <isMobileClientToggle>0</isMobileClientToggle>
    <settings clubCreationTier="TourPro" defaultPollingRate="2.5" unknown="x"/>
    <graphics reflectionProbesEnabled="FALSE"><lowQuality vsyncCount=""/><highQuality vsyncCount="0"/></graphics>
    <notifications><notification id="a" delayType="relative" delay="1.00:30:00"/><notification delay=""/></notifications>
    <enabledGameModes><courses>true</courses></enabledGameModes>
    <countryClubPassDefs/>
    <DateEventsDefs><DateEvents><DateEventsDef id="xmas" startDate="12/24/2026 18:00:00"/></DateEvents></DateEventsDefs>
    <versusFlags><batchTypes><batchType type="Single"><flag region="a"/><flag region="b"/></batchType></batchTypes></versusFlags>
    <softcurrency><leaderboardSetting resetDayOfWeekUTC="Friday"/><PoolDetails><PoolDetail entryFee="50"/>
      <PoolDetail entryFee="100" tierMin="Pro"/></PoolDetails></softcurrency>
    <advertisement><ruvizudidponsorship enabled="true"/><interstitialVideo><placements><placement id="BackNine"><sources>
      <source provider="LevelPlay"><targets><target auth="Active" t="1"/></targets></source></sources></placement>
      </placements></interstitialVideo></advertisement>
    <promoBundles><timeslots><timeslot timeOffset="" availableFor="2.00:00:00"/></timeslots></promoBundles>)");
  EXPECT_FALSE(config.isMobileClientToggle);
  EXPECT_EQ(config.settings.clubCreationTier, Tier::TourPro);
  EXPECT_EQ(config.graphics.reflectionProbesEnabled, false);
  // An empty attribute means "not set", which must stay distinct from the 0 in the next check.
  EXPECT_EQ(config.graphics.lowQuality.vsyncCount, std::nullopt);
  EXPECT_EQ(config.graphics.highQuality.vsyncCount, 0);
  // The text 1.00:30:00 is one day and 30 minutes, thus 24.5 hours.
  EXPECT_EQ(config.notifications.at(0).delay, TimeSpan::FromHours(24.5));
  EXPECT_EQ(config.notifications.at(1).delay, std::nullopt);
  EXPECT_TRUE(config.enabledGameModes->courses);
  // The element has no content, but its presence alone creates the section.
  EXPECT_TRUE(config.ccPassDef);
  EXPECT_EQ(config.dateEventsDef.dateEvents.at(0).startDate, DateTime(2026, 12, 24, 18));
  EXPECT_EQ(config.versusFlags->batchTypes.at(0).flags.size(), 2u);
  EXPECT_EQ(config.softCurrency.leaderboardSetting.resetDayOfWeekUTC, DateTime::Day::Friday);
  EXPECT_TRUE(config.advertisement->ruvizuDidAd->enabled);
  const auto& source = config.advertisement->interstitialVideo->placements.at(0).sources.at(0);
  EXPECT_EQ(source.provider, VideoAdProvider::LevelPlay);
  // Target attributes are not fixed fields: whatever names the file uses become keys of the map.
  EXPECT_EQ(source.targets.at(0).values, (std::map<std::string, std::string>{{"auth", "Active"}, {"t", "1"}}));
  // Empty text gives a zero offset here, whereas the empty delay of a notification stays unset.
  EXPECT_EQ(config.promoBundles->timeslots.at(0).timeOffset, TimeSpan());

  MobileConfigRepository::Add(config);
  // The fee of 100 belongs to the second pool, so its index is 1. A fee that no pool has gives -1,
  // which callers must not use as an index.
  EXPECT_EQ(MobileConfigRepository::GetRiskPoolIndexByValue("100"), 1);
  EXPECT_EQ(MobileConfigRepository::GetRiskPoolIndexByValue("1"), -1);
}

TEST(MobileConfig, OneBadValueRejectsTheFile) {
  World world;
  // One fault each: a flag in capitals, an empty flag, a number that is a word, a tier in the
  // wrong case and an empty date. Capitals are refused for this flag although the graphics one
  // above accepts them.
  for (const char* content : {R"(<settings puttPreviewEnabled="TRUE"/>)", "<enableMyOffers/>",
                              R"(<velmoradr pollingPeriod="fast"/>)", R"(<settings clubCreationTier="pro"/>)",
                              R"(<advertisement><puttpreviewsponsorship startDate=""/></advertisement>)"}) {
    EXPECT_THROW(Read(content), XmlParseException) << content;
  }
}

TEST(MobileConfig, CourseUnlockModeAppliesOnlyToNewerMembers) {
  World world;
  const auto player = ClientSession::Instance().activePlayer = std::make_shared<Player>();
  player->memberSince = DateTime(2024, 5, 1);
  // The player joined on 2024-05-01. A start on that same day includes them, one a day later does
  // not, and an empty or unreadable date turns the mode off.
  const std::pair<const char*, bool> dates[] = {
      {"2024-05-01", true}, {"2024-05-02", false}, {"", false}, {"some day", false}};
  for (const auto& [date, isOn] : dates) {
    // Each Add takes the place of the configuration from the round before.
    MobileConfigRepository::Add(Read(R"(<courseUnlockDate date=")" + std::string(date) + R"("/>)"));
    EXPECT_EQ(MobileConfigRepository::CourseUnlockMode(), isOn) << date;
  }
}

TEST(MobileConfig, ChoosesTheBundleOfALevel) {
  World world;
  const MobileConfigVars config = Read(R"(<levelUpBundles fallbackBundleId="c"><bundles>
    <levelUpBundle bundleId="a" bundleClass="Holiday" levelRangeMin="1" levelRangeMax="9"><levels><level value="5"/></levels></levelUpBundle>
    <levelUpBundle bundleId="b" bundleClass="Gold"><levels><level value="4"/></levels></levelUpBundle>
    <levelUpBundle bundleId="c"><levels><level value="4"/></levels></levelUpBundle></bundles></levelUpBundles>)");
  // Both b and c list level 4, and the earlier one wins.
  EXPECT_EQ(config.levelUpBundles->GetBundleForLevel(4)->bundleId, "b");
  // Only the holiday bundle lists level 5, and this lookup passes over it, so the fallback c is
  // chosen.
  EXPECT_EQ(config.levelUpBundles->GetBundleForLevel(5)->bundleId, "c");
  // Holiday bundles go by their range, whose upper end of 9 is included. Level 10 gets null, as
  // the fallback does not apply to them.
  EXPECT_EQ(config.levelUpBundles->GetHolidayBundleForLevel(9)->bundleId, "a");
  EXPECT_EQ(config.levelUpBundles->GetHolidayBundleForLevel(10), nullptr);
}

TEST(MobileConfig, CoinRoomSponsorsAreActiveOnlyBetweenTheirDates) {
  World world;
  const DateTime start(2026, 1, 1), end(2026, 2, 1);
  MobileConfig::PoolDetail pool;
  pool.sponsorPicUrl = pool.sponsorLogoLightUrl = "x";
  // Two of the three pictures are not enough; a sponsor counts only when all are given.
  EXPECT_FALSE(pool.IsSponsorActive());
  pool.sponsorLogoDarkUrl = "x";
  // Without dates there is no limit in time.
  EXPECT_TRUE(pool.IsSponsorActive());
  pool.startDate = start;
  pool.endDate = end;
  // The start belongs to the period and the end does not, so two periods can follow each other
  // without an overlap.
  Clock::SetByHand(start.Ticks());
  EXPECT_TRUE(pool.IsSponsorActive());
  Clock::SetByHand(end.Ticks());
  EXPECT_FALSE(pool.IsSponsorActive());
}
