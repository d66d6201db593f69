#include <fstream>
#include <gmock/gmock.h>
#include <iterator>
#include <map>
#include <pugixml.hpp>
#include <regex>
#include <set>

#include "Paths.h"
#include "avatar/AvatarAssetConfig.h"
#include "avatar/AvatarCustomizationConfig.h"
#include "core/config/EnvironmentConfig.h"
#include "core/config/MobileConfigVars.h"
#include "core/strings/LanguageConfig.h"
#include "engine/data/XmlDocument.h"
#include "engine/files/Bundle.h"
#include "engine/files/Resources.h"
#include "events/circle/WinnersCirclePackAssetConfig.h"
#include "options/display/LowMemoryConfig.h"
#include "play/GoalKinds.h"
#include "play/shot/BallTrailEffectConfig.h"
#include "play/world/CourseDifficulties.h"
#include "play/world/FlagAssetConfig.h"
#include "play/world/TargetDefConfig.h"
#include "progression/PlayerProgression.h"
#include "shop/equipment/BallSetDef.h"
#include "shop/equipment/ClubDef.h"
#include "shop/equipment/models/ClubAssetConfig.h"
#include "shop/gear/GearConfig.h"
#include "shop/gear/packs/SponsorPackAssetConfig.h"
#include "social/InvitationAwardsConfig.h"
#include "state/game/PracticePuttingConfig.h"
#include "ui/device/DeviceConfig.h"
#include "ui/sound/SoundConfig.h"

// Data files of the client and the server refer to each other's records by id.

namespace {
std::string Read(const std::filesystem::path& file) {
  std::ifstream stream(file, std::ios::binary);
  return {std::istreambuf_iterator<char>(stream), {}};
}

// Skips hidden files, such as those that editors keep beside an open file.
std::vector<std::filesystem::path> XmlFilesIn(const std::filesystem::path& folder) {
  std::vector<std::filesystem::path> files;
  for (const auto& entry : std::filesystem::recursive_directory_iterator(folder)) {
    const bool isHidden = entry.path().filename().native().starts_with('.');
    if (entry.path().extension() == ".xml" && !isHidden) files.push_back(entry.path());
  }
  return files;
}

struct Place {
  const char *file, *path;  // a file or a folder, and an XPath
};
struct Id {
  std::string text, where;  // "sample/server/codes.xml:12"
};

// Calls `take(found, where)` for each node that the path selects; `where()` returns "sample/server/codes.xml:12".
template <class Take>
void Select(const std::filesystem::path& file, const std::string& path, const Take& take) {
  const std::string content = Read(file), name = file.lexically_relative(sourceFolder).string();
  pugi::xml_document document;
  EXPECT_TRUE(document.load_buffer(content.data(), content.size())) << name;
  for (const auto& found : document.select_nodes(path.c_str())) {
    take(found, [&] {
      const auto element = found.attribute() ? found.parent() : found.node();
      const auto line = 1 + std::count(content.begin(), content.begin() + element.offset_debug(), '\n');
      return name + ":" + std::to_string(line);
    });
  }
}
void AddIds(const std::filesystem::path& file, const std::string& path, std::vector<Id>& ids) {
  Select(file, path, [&](const pugi::xpath_node& found, const auto& where) {
    std::stringstream text(found.attribute() ? found.attribute().value() : found.node().child_value());
    for (std::string id; std::getline(text, id, ',');) ids.push_back({id, where()});
  });
}

// The ids that the path selects. A text may hold several, separated by commas.
std::vector<Id> Ids(const Place& place) {
  const auto at = sourceFolder / "sample" / place.file;
  std::vector<Id> ids;
  if (!is_directory(at)) {
    AddIds(at, place.path, ids);
  } else {
    for (const auto& file : XmlFilesIn(at)) AddIds(file, place.path, ids);
  }
  EXPECT_FALSE(ids.empty()) << place.path << " in " << place.file;
  return ids;
}

// Valid values of a reference: ids of another file, or what the server's code accepts.
struct Known {
  Known(const Place& place) : what("ids of " + std::string(place.file)) {
    for (const Id& id : Ids(place)) names.insert(id.text);
  }
  Known(const char* file, const char* path) : Known(Place{file, path}) {}
  Known(std::string what, std::function<bool(const std::string&)> fits)
      : what(std::move(what)), fits(std::move(fits)) {}
  bool Has(const std::string& id) const { return fits ? fits(id) : names.contains(id); }

  std::string what;
  std::set<std::string> names;
  std::function<bool(const std::string&)> fits;
};
Known Form(const char* what, const char* pattern) {
  return {what, [form = std::regex(pattern)](const std::string& text) { return std::regex_match(text, form); }};
}
Known FileIn(const std::string& folder) {
  return {"files of " + folder,
          [folder](const std::string& id) { return exists(sourceFolder / "sample" / folder / (id + ".xml")); }};
}
// The names that a source file compares with or lists.
Known NamedIn(const char* file, const char* pattern) {
  const std::string code = Read(sourceFolder / file);
  const std::regex name(pattern);
  std::set<std::string> names;
  for (std::sregex_iterator at(code.begin(), code.end(), name), end; at != end; ++at) names.insert(at->str(1));
  EXPECT_GT(names.size(), 5) << file;
  return {"names in " + std::string(file), [names](const std::string& id) { return names.contains(id); }};
}

template <class T>
std::vector<T> ReadList(const std::string& file, const char* list, const char* item) {
  const XmlDocument document(Read(sourceFolder / "sample" / file));
  std::vector<T> records;
  XmlFields(&document, &document.Root()).List(list, item, records);
  EXPECT_FALSE(records.empty()) << file;
  return records;
}

const Place clubs{"media/clubs.xml", "//clubDef/@id"}, balls{"media/balls.xml", "//ballSet/@id"};
const Place bags{"media/bags.xml", "//bagDef/@id"}, boosts{"media/PowerUps.xml", "//powerUpDef/@id"};
const Place sets{"media/zazuraz.xml", "//clubSet/inventoryDisplay/@name"};
const Place swings{"media/app.xml", "//swingType/@id"}, clubTypes{"media/clubs.xml", "//clubDef/@type"};
const Place conditions{"media/app.xml", "//defaultClubConditionSet/@id"};
const Place ballColors{"media/app.xml", "//ballColorTransform/@id"};
const Place trails{"tablet/ballTrailEffectConfig.xml", "//ballTrailEffect/@id"};
const Place courses{"tablet/SelectCourseData.xml", "//course/@courseId"};
const Place challenges{"tablet/SelectCourseData.xml", "//challenge/@id"};
const Place gear{"media/Gear.xml", "//gearDef/@code"}, sponsors{"media/Gear.xml", "//sponsorDef/@code"};
const Place setBonuses{"media/Gear.xml", "//setBonus/@id"};
const Place wearables{"tablet/avatarAssetConfig.xml", "//wearableDef/@id"};
const Place rigs{"tablet/avatarAssetConfig.xml", "//avatarAssetDef/@id"};
const Place rooms{"tablet/DynamicEnvironmentConfig/Android/Live.xml", "//PoolDetail/@serverSideName"};
const Place sounds{"tablet/Sound.xml", "//soundAsset/@id"},
    swingSounds{"tablet/Sound.xml", "//soundSkin[@id='Swing']/*/@id"};
const Place heads{"tablet/clubAssetConfig.xml", "//head/@id"}, shafts{"tablet/clubAssetConfig.xml", "//shaft/@id"};
const Place steps{"media/FTEProgression.xml", "//step/@name"};
const Place countries{"media/countries.xml", "//country/@abbreviation"};
const Place accounts{"server/accounts.xml", "//account/@username"}, players{"server", "//account/@username"};
const Place wares{"media",
                  "//clubDef/@id | //itemSets/*/@id | //ballSet/@id | //bagDef/@id | //powerUpDef/@id | "
                  "//gearPackDef/@id | //gearItemDef/@id"};
const Place clubGoals{"media/CountryClubGoals.xml", "//goal/@id"};
}  // namespace

TEST(Definitions, AreWellFormed) {
  int count = 0;
  for (const char* folder : {"resources", "sample"}) {
    for (const auto& file : XmlFilesIn(sourceFolder / folder)) {
      EXPECT_NO_THROW(XmlDocument(Read(file))) << file;
      ++count;
    }
  }
  EXPECT_GT(count, 100);
}

TEST(Definitions, HaveUniqueIds) {
  for (const Place& place : {clubs,
                             balls,
                             bags,
                             boosts,
                             sets,
                             swings,
                             conditions,
                             ballColors,
                             trails,
                             courses,
                             gear,
                             sponsors,
                             setBonuses,
                             rigs,
                             rooms,
                             sounds,
                             steps,
                             countries,
                             accounts,
                             Place{"media/app.xml", "//surfaceDef/@id"},
                             Place{"media/achievements.xml", "//achievement/@id"},
                             Place{"media/goals.xml", "//goal/@id"},
                             Place{"media/CountryClubGoals.xml", "//goal/@id"},
                             Place{"media/awards.xml", "//awardDef/@id"},
                             Place{"media/GameEntityDef.xml", "//component/@id"}}) {
    std::set<std::string> seen;
    for (const auto& [id, where] : Ids(place))
      EXPECT_TRUE(seen.insert(id).second) << where << ": " << id << " should be unique";
  }
  std::set<std::string> seen;  // both files define players of the same world
  for (const char* file : {"server/accounts.xml", "server/crowd.xml"}) {
    for (const char* path : {"//account/@userId", "//account/@username"}) {
      for (const auto& [id, where] : Ids({file, path})) {
        EXPECT_TRUE(seen.insert(id).second) << where << ": " << id << " also belongs to another player";
      }
    }
  }
}

TEST(Definitions, ReferToExistingRecords) {
  const Known rewards = NamedIn("localserver/world/Rewards.cpp", R"x(type == "(\w+)")x");
  const Known kinds = NamedIn("localserver/contests/Kinds.cpp", R"x(\{"(\w+)", k)x");
  const Known span = Form("spans, as 20s, 5m, 23h or 7d", R"(\d+[smhd])");
  const Known number = Form("numbers", R"(\d+(\.\d+)?)");
  const Known tournament("names of contests, as {Tournament:Harbour Open}",
                         [names = Known("server/contests", "//contest/@name")](const std::string& target) {
                           return target.ends_with('}') && names.Has(target.substr(12, target.size() - 13));
                         });
  const Known countedGoals("names in localserver/play/GoalKinds.h", [](const std::string& type) {
    return localserver::DeedOf(type) != localserver::Deed::None;
  });
  const struct {
    Place from;
    Known to;
  } references[] = {
      {{"media/clubs.xml", "//@subSetDefId"}, sets},
      {{"media/clubs.xml", "//@strengthGroup"}, swings},
      {{"media/clubs.xml", "//@headClassId"}, heads},
      {{"media/clubs.xml", "//@maleShaftClassId"}, shafts},
      {{"media/zazuraz.xml", "//itemList/@Items"}, clubs},
      {{"media/balls.xml", "//ballParams/@color | //ballParams/@trailColor"}, ballColors},
      {{"media/balls.xml", "//@trailEffect"}, trails},
      {{"media/balls.xml", "//@swingHitId"}, swingSounds},
      {{"media/app.xml", "//surfaceGameParams/@defaultClubCondition"}, conditions},
      {{"media/app.xml", "//defaultClubCondition/@clubType"}, clubTypes},
      // Every type of club that is sold is also proposed, except for the longest irons, which hybrids and woods
      // replace.
      {{clubs.file, "//clubDef[@type != '3I' and @type != '4I']/@type"},
       {"media/app.xml", "//defaultClubCondition/@clubType"}},
      {{"media/app.xml", "//surfaceGameParams/@swingTypes"}, {"media/app.xml", "//swingType/@group"}},
      {{"media/Gear.xml", "//defaultGearItem/@gearCode"}, gear},
      {{"media/Gear.xml", "//gearDef[@sponsor != 'None']/@sponsor"}, sponsors},
      {{"media/Gear.xml", "//setBonusId"}, setBonuses},
      {{"media/Gear.xml", "//assetId"}, wearables},
      {{"media/GearItems.xml", "//@gearCode"}, gear},
      {{"media/practiceputtinggreen.xml", "//@courseCode"}, courses},
      {{"media/CourseDifficulties.xml", "//Courses/Course/@Id"}, courses},
      {{"media/CourseDifficulties.xml", "//CTTH/Course/@Id"}, challenges},
      {{"media/CountryColors.xml", "//@countryCode"}, countries},
      {{"tablet/Sound.xml", "//@assetId"}, sounds},
      {{"tablet/sponsorPackConfig.xml", "//coinRoomTierLimit/@name"}, rooms},
      {{"server/game/GetRiskPools.xml", "//@Name"}, rooms},
      {{"server/game/GetRiskPools.xml", "//@EntryFee"}, {rooms.file, "//PoolDetail/@entryFee"}},
      {{"server/game/GetRiskPools.xml", "//CourseCodes/e/@attValue"}, courses},
      {{"server/game/GetPlayerGoals.xml", "//@GoalType"}, {"media/goals.xml", "//goal/@id"}},
      {{"server/game/GetPlayerAchievementProgress.xml", "//@Id"}, {"media/achievements.xml", "//achievement/@id"}},
      {{"server/game/GetGearProgress.xml", "//@GearCode"}, gear},
      {{"server/game/GetAvailableShopGear.xml", "//@GearCode"}, gear},
      {{"server/game/GetCCGoals.xml", "//@GoalType"}, clubGoals},
      {{"server/contests/clubs.xml", "//goal/@type"}, clubGoals},
      {{"server", "//@GoalType"}, countedGoals},
      {{"server/contests/clubs.xml", "//goal/@type"}, countedGoals},
      {{"server/clubs.xml", "//@player"}, accounts},
      {{"server/contests", "//result/@player"}, accounts},
      {{"server/contests", "//contest/@kind"}, kinds},
      {{"server/contests", "//@lasts | //@every | //@kept"}, span},
      {{"server", "//@*[starts-with(., 'now') or starts-with(., 'date')]"},
       Form("times, as now-6h, now+3d or date", R"((now|date)([-+]\d+[dhm])?)")},
      {{"server/contests", "//@begins"}, Form("beginnings, as -6h or monday+6h", R"((-|monday\+)?\d+[smhd])")},
      {{"server/contests", "//@stay"}, Form("ways on, as 4, 40%, +3 or winners", R"(\d+%?|\+\d+|winners)")},
      {{"server/contests", "//@places"}, Form("places, as 1 or 4-10", R"(\d+(-\d+)?)")},
      {{"server", "//@fee | //@quantity | //@Quantity | //@required | //@RequiredProgress | //@percent"}, number},
      {{"server", "//@coins | //@coinsAwarded | //@creditsAwarded | //level/@id | //@company"}, number},
      {{"media", "//zazUrazData/@price | //zazUrazData/@minimumLevel"}, number},
      {{"server", "//e/@Membership"},  // becomes the name of an attribute
       Form("memberships", "NONE|JEX_PLUS_MEMBER|JEX_PREMIER_MEMBER")},
      {{"server/levels.xml", "//tier/@id"}, {"media/CourseDifficulties.xml", "//Tier/@Id"}},
      {{"server", "//Target[starts-with(., '{Tournament:')]"}, tournament},
      {{"server/contests", "//CourseMode"}, Form("Front, Back and Full", "Front|Back|Full")},
      {{"server/contests", "//result/@phase"}, {"server/contests", "//phase/@name"}},
      {{"server/contests", "//Course/Code | //@course"}, FileIn("server/courses")},
      {{"server", "//Replacements/e[@Name='CourseId']/@Value | //goal/e[@Name='CourseId']/@Value"},
       FileIn("server/courses")},
      {{"server/accounts.xml", "//round/@course"}, FileIn("server/courses")},
      {{"server/accounts.xml", "//round/@tee"}, {"server/courses", "//tee/@id"}},
      {{"media/CourseDifficulties.xml", "//@Tee"}, {"server/courses", "//tee/@id"}},
      {{"server", "//*[@Quantity]/@Type | //prize/@type | //purse/@type"}, rewards},
      {{"media/achievements.xml", "//reward/@type"}, rewards},
      {{"server", "//*[@Type='AddItem']/@Code | //prize[@type='AddItem']/@code | //clubPrize/@code"}, wares},
      {{"server", "//*[@Type='AddGear']/@Code | //GearItems/e/@GearCode"}, gear},
      {{"server", "//*[@Type='AddApparelPack']/@Code | //prize[@type='AddApparelPack']/@code"},
       Form("packs", "JEX_APPAREL_PACK_(BRONZE|SILVER|GOLD|PLATINUM|MAXEPIC)")},
      {{"server/levels.xml", "//item/@id"}, wares},
      {{"server/store/zazuraz", "//Item"}, wares},
      {{rooms.file, "//bundleId/@id | //@fallbackBundleId"}, {"server/store/zazuraz/bundles.xml", "//Code"}},
      {{"server/shop.xml", "//sets/set/@id | //@item | //@items | //@upgrades"}, wares},
      {{"server/shop.xml", "//review/@player"}, players},
      {{"media", "//zazUrazData/@brand"}, {"server/shop.xml", "//brand/@code"}},
      {{"media", "//*[not(self::gearItemDef)]/zazUrazData/@model"}, {"server/shop.xml", "//model/@name"}},
      {{"media", "//@replacementId"}, wares},
      {{"server/accounts.xml", "//rental/@club | //rental/@inPlaceOf"}, wares},
      {{"server/firststeps.xml", "//step/@name"}, steps},
      {{"tablet/AvatarCustomizationConfig.xml", "//ConfigOption[@id='Gender']//@id[. != 'Gender']"}, rigs},
      {{"tablet/AvatarCustomizationConfig.xml", "//ConfigOption[@id='Hair' or @id='Face']//OptionValue/@id"},
       wearables},
      {{"tablet/AvatarCustomizationConfig.xml", "//WearableId"}, wearables},
      {{"server/accounts.xml", "//@ClubId"}, clubs},
      {{"server/accounts.xml", "//@BallId"}, balls},
      {{"server/accounts.xml", "//@BagId"}, bags},
      {{"server/accounts.xml", "//EquippedGear/@*[contains(name(), 'Code')]"}, gear},
      {{"server/accounts.xml", "//EquippedGear/@*[contains(name(), 'AssetId')]"}, wearables},
      {{"server/accounts.xml", "//@FteCurrentStep[. != 'NOT_STARTED']"}, steps},
      {{"server/accounts.xml", "//@Region[. != 'None']"}, countries},  // None: not asked yet
  };
  for (const auto& [from, to] : references) {
    for (const auto& [id, where] : Ids(from)) {
      if (!to.Has(id)) ADD_FAILURE() << where << ": \"" << id << "\", where only these fit: " << to.what;
    }
  }
}

// A mistyped attribute, such as the `every` of a contest, would be ignored silently.
TEST(Definitions, UseOnlyNamesThatTheCodeReads) {
  // All string literals in the code, and elements that are read by position.
  std::set<std::string> known = {"AwardWrapper", "PromoAssetWrapper", "RealCourse", "RentalSettings", "customSet",
                                 "offer",        "progression",       "ware"};
  for (const char* folder : {"localserver", "src"}) {
    for (const auto& entry : std::filesystem::recursive_directory_iterator(sourceFolder / folder)) {
      if (entry.path().extension() != ".cpp" && entry.path().extension() != ".h") continue;
      const std::string code = Read(entry.path());
      for (auto begin = code.find('"'), end = begin; begin != code.npos; begin = end) {
        end = code.find('"', ++begin);
        known.insert(code.substr(begin, end - begin));
      }
    }
  }
  for (const auto& file : XmlFilesIn(sourceFolder / "sample/server")) {
    Select(file, "//@* | //*", [&](const pugi::xpath_node& found, const auto& where) {
      const std::string name = found.attribute() ? found.attribute().name() : found.node().name();
      if (!known.contains(name.substr(name.find(':') + 1)))
        ADD_FAILURE() << where() << ": nothing reads \"" << name << '"';
    });
  }
}

// A purse refers to a table of shares in the same file.
TEST(Definitions, PursesReferToExistingShares) {
  int purses = 0;
  for (const auto& file : XmlFilesIn(sourceFolder / "sample/server/contests")) {
    std::vector<Id> astray;
    AddIds(file, "//purse[not(@shares = //shares/@id)]/@quantity", astray);
    for (const Id& purse : astray) ADD_FAILURE() << purse.where << ": there are no such shares in this file";
    AddIds(file, "//purse/@shares", astray);
    purses += static_cast<int>(astray.size());
  }
  EXPECT_GT(purses, 0);
}

TEST(Definitions, ShowPicturesThatExist) {
  const std::string shop = "media/assets/community/images/jex/zazuraz/assets/";
  const struct {
    Place from;
    std::string folder, ending;
  } pictures[] = {
      {{courses.file, "//@courseImage | //@image"}, "tablet/", ".png"},
      {{"media/practiceputtinggreen.xml", "//@gameSetupImageUrl"}, "media/"},
      {{"media/clubs.xml", "//@iconUrl | //@subSetIconUrl"}, "media/"},
      {{"media/clubs.xml", "//@imageLarge"}, shop},
      {{"media/zazuraz.xml", "//@iconUrl"}, "media/"},
      {{"media/balls.xml", "//@iconUrl"}, "media/"},
      {{"media/balls.xml", "//@imageLarge"}, shop},
      {{"media/bags.xml", "//@iconUrl | //@inGameBagImage"}, "media/"},
      {{"media/PowerUps.xml", "//@iconUrl"}, "media/"},
      {{"media/PowerUps.xml",
        "//powerUpDef[contains('xp RuvizuDid DoraVez SlowMeter CourseNotebook PremierMembership', "
        "powerUpParams/@benefitType)]//@iconUrl"},
       "tablet/"},
      {{rooms.file, "//@backgroundPicUrl"}, "tablet/"},
      {{"server/contests/tournaments.xml", "//FileLocation"}, "media/", "Large.jpg"},
      {{"server/contests/readygo.xml", "//FileLocation"}, "media/", "Large.jpg"},
      {{"server/contests", "//ImageURL"}, "."},
      {{"server/contests/tournaments.xml", "//PhotoUrl"}, "media/assets/prizes/"},
      {{"server/contests/tournaments.xml", "//CustomLogo"}, "tablet/assets/images/jex/tournaments/"},
      {{"server/store/promos/Tourney.xml", "//AssetURL"}, "store/promos/"},
      {sponsors, "tablet/bundles/Sponsors/SponsorLogo", "_128.bundle"},
  };
  for (const auto& [from, folder, ending] : pictures) {
    for (const auto& [path, where] : Ids(from)) {
      EXPECT_TRUE(exists(sourceFolder / "sample" / (folder + path + ending))) << where << ": there is no " << path;
    }
  }
}

TEST(Definitions, NameModelsThatExist) {
  const auto bundles = sourceFolder / "sample/tablet/bundles";
  for (const char* file : {"avatarAssetConfig.xml", "flagAssetConfig.xml"}) {
    pugi::xml_document document;
    ASSERT_TRUE(document.load_file((sourceFolder / "sample/tablet" / file).c_str()));
    for (const auto& found : document.select_nodes("//assetBundleRef")) {
      const std::string path = found.node().attribute("path").value(), name = found.node().attribute("name").value();
      const auto bundle = Bundle::Open(Read(bundles / (path + std::string(Bundle::ending))));
      EXPECT_TRUE(bundle && bundle->Find(name)) << path << ' ' << name;
    }
  }
  for (const auto& [file, list] : {heads, shafts}) {
    const std::string folder = list == heads.path ? "Clubs/Heads/" : "Clubs/Shafts/";
    pugi::xml_document document;
    ASSERT_TRUE(document.load_file((sourceFolder / "sample" / file).c_str()));
    for (const auto& found : document.select_nodes(list)) {
      std::stringstream names(found.parent().child_value("assets"));
      for (std::string name; names >> name;) EXPECT_TRUE(exists(bundles / (folder + name + ".bundle"))) << name;
    }
  }
}

// Sounds depend on the club, the lie, and the strength and quality of the hit.
TEST(Definitions, GiveEverySwingASound) {
  const Known known = swingSounds;
  for (const auto& [kind, where] : Ids({"media/clubs.xml", "//clubDef[@type != 'P']/@displayClass"})) {
    for (const char* place : {"_Tee_", "_Fairway_"}) {
      for (const char* strength : {"Full_", "Med_", "Light_"}) {
        for (const char* quality : {"Sweet", "Accurate", "Miss"}) {
          EXPECT_TRUE(known.Has(kind + place + strength + quality)) << where;
        }
      }
    }
    EXPECT_TRUE(known.Has(kind + "_Practice")) << where;
  }
}

TEST(Definitions, PlaySoundsThatExist) {
  pugi::xml_document document;
  ASSERT_TRUE(document.load_file((sourceFolder / "sample" / sounds.file).c_str()));
  for (const auto& group : document.select_nodes("//soundAssetGroup")) {
    const std::string folder = group.node().attribute("resourcePath").value();
    for (const auto asset : group.node().child("soundAssets").children()) {
      std::stringstream names(asset.attribute("classId").value());
      for (std::string name; std::getline(names, name, ',');) {
        EXPECT_TRUE(Resources::FindPath(folder + name, Resources::Kind::Sound)) << folder + name;
      }
    }
  }
}

TEST(Definitions, ContainTheValuesThatTheClientNeeds) {
  const auto sample = sourceFolder / "sample", resources = sourceFolder / "resources";
  EXPECT_TRUE(ParseXml<DeviceConfig>(Read(sample / "tablet/deviceConfig.xml")).defaultDeviceDef);
  EXPECT_EQ(ParseXml<LanguageConfig>(Read(resources / "Config/languageConfig.xml")).languages.size(), 4);
  EXPECT_NE(
      ParseXml<EnvironmentConfig>(Read(resources / "StaticEnvironmentConfig/Android/Live.xml")).gameServer.hostname,
      "");

  for (const ClubDef& club : ReadList<ClubDef>("media/clubs.xml", "clubs", "clubDef")) {
    EXPECT_FALSE(club.clubDistances.maxDistance.empty()) << club.id;
    EXPECT_GT(club.clubParams.tweenTime, 1) << club.id;
    EXPECT_EQ(club.clubParams.strengthGroups.empty(), club.type != "P") << club.id;
  }
  for (const BallSetDef& ball : ReadList<BallSetDef>("media/balls.xml", "balls", "ballSet")) {
    EXPECT_GT(ball.inventoryDisplay.distance, 0) << ball.id;
  }
  const auto difficulties = ParseXml<CourseDifficulties>(Read(sample / "media/CourseDifficulties.xml"));
  EXPECT_EQ(difficulties.greenSpeeds.size(), 11);
  EXPECT_EQ(difficulties.GetStrokePlayCourseRanking("LARK", StrokePlayType::Random3), 2);
  EXPECT_EQ(difficulties.GetStrokePlayCourseRanking("GULL", StrokePlayType::Back9), 0);
  EXPECT_EQ(difficulties.GetCTTHCourseRanking("LARK_SC_01"), 2);
  EXPECT_EQ(difficulties.GetRankedTierDefaultsForTier(Tier::Pro)->greenSpeed, GreenSpeed::Fast);
  EXPECT_EQ(difficulties.GetRankedTierDefaultsForTier(Tier::None)->id, Tier::Hack);

  const auto settings = ParseXml<MobileConfigVars>(Read(sample / "tablet/DynamicEnvironmentConfig/Android/Live.xml"));
  ASSERT_TRUE(settings.enabledGameModes);
  EXPECT_TRUE(settings.enabledGameModes->courses) << "the play menu should offer courses";
  EXPECT_EQ(settings.softCurrency.poolDetails.size(), 6);
  EXPECT_EQ(settings.velMoraDriveRange.bayDefs.size(), 4);
}

template <class T>
static T Sample(const char* file) {
  return ParseXml<T>(Read(sourceFolder / "sample" / file));
}

// Checks one deeply nested value of each file.
TEST(Definitions, NestedValuesAreRead) {
  const auto sounds = Sample<SoundConfig>("tablet/Sound.xml");
  EXPECT_EQ(sounds.soundAssetGroups[0].soundAssets[0].classIds,
            (std::vector<std::string>{"DriverFull1", "DriverFull2"}));
  EXPECT_EQ(sounds.FindSoundEvent(SoundConfig::SoundEventType::Swing, "Driver_Tee_Full_Sweet")->assetId, "DriverFull");

  const auto avatars = Sample<AvatarAssetConfig>("tablet/avatarAssetConfig.xml");
  const WearableDef& skin = avatars.FindById("MaleAvatar")->wearableDefs[0];
  EXPECT_EQ(skin.FindMaterialDefByName("FaceSkin")->colorPropertyList[0].color, Color::FromRgb(0xD3AD88));
  EXPECT_EQ(
      Sample<AvatarCustomizationConfig>("tablet/AvatarCustomizationConfig.xml").configOptions[1].optionValues[1].id,
      "left");

  EXPECT_EQ(Sample<ClubAssetConfig>("tablet/clubAssetConfig.xml").FindHeadById("IronHead")->assetNames[0], "iron_head");
  EXPECT_EQ(Sample<FlagAssetConfig>("tablet/flagAssetConfig.xml").FindById("Larkwater")->flag.texture,
            AssetBundleRef("flags", "Larkwater"));
  EXPECT_EQ(
      Sample<BallTrailEffectConfig>("tablet/ballTrailEffectConfig.xml").FindById("comet")->customTrail->trailMaterial,
      "Balls/Materials/CometTrail");
  EXPECT_EQ(Sample<LowMemoryConfig>("tablet/LowMemoryConfig.xml").maxShowCount, 2);
  EXPECT_EQ(Sample<TargetDefConfig>("media/targets.xml").targetDefs[1].shapes[1].radius, 15);
  EXPECT_EQ(Sample<PracticePuttingConfig>("media/practiceputtinggreen.xml").FindGreen("Hard")->requiredLevel, 10);
  EXPECT_EQ(Sample<SponsorPackAssetConfig>("tablet/sponsorPackConfig.xml")
                .FindByIdTier("Velmora", SponsorPackData::PackTier::Gold)
                ->asset,
            ResourceBundleRef("Packs/Gold"));
  EXPECT_EQ(Sample<WinnersCirclePackAssetConfig>("tablet/winnersCirclePackConfig.xml").FindByName("menu")->id, 100);
  EXPECT_EQ(Sample<InvitationAwardsConfig>("media/InvitationAwards.xml").awards[0].grantTo,
            InvitationAwardsConfig::AwardTo::Friend);
  EXPECT_EQ(Sample<PlayerProgression::PlayerProgressionDef>("media/PlayerMobileProgressionDef.xml").keys[0].name,
            "tip.MigratedPlayerProgression_V1");

  const auto gear = Sample<GearConfig>("media/Gear.xml");
  EXPECT_EQ(gear.setBonuses[0].setBonusEntries[1].entryFeeRefundChance, 0.1);
  const auto visor = std::ranges::find(gear.gearDefs, "VelmoraVisor", &GearDef::code);
  EXPECT_EQ(visor->levels[1].gearStats->percentXp, 2);
}
