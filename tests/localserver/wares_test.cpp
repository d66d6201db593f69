#include <fstream>
#include <functional>
#include <gmock/gmock.h>
#include <map>
#include <set>
#include <unistd.h>

#include "Paths.h"
#include "engine/data/Format.h"
#include "engine/data/Text.h"
#include "localserver/ServerPlayTest.h"

namespace {

using std::filesystem::path;

pugi::xml_document Load(const path& file) {
  pugi::xml_document document;
  EXPECT_TRUE(document.load_file(file.c_str())) << file;
  return document;
}

// The sample data, but with a code for every reward, and with players of a high tier who have no notebook.
struct OwnCodes {
  const path folder = std::filesystem::temp_directory_path() / ("wares-" + std::to_string(getpid()));
  std::set<std::string> ids;

  OwnCodes() {
    std::filesystem::create_directories(folder / "server");
    for (const char* from : {"", "server"}) {
      for (const auto& entry : std::filesystem::directory_iterator(sourceFolder / "sample" / from)) {
        const path name = entry.path().filename();
        if (name != "server" && name != "codes.xml" && name != "accounts.xml")
          create_symlink(entry.path(), folder / from / name);
      }
    }
    std::ofstream(folder / "server/codes.xml") << Codes();
    std::ifstream file(sourceFolder / "sample/server/accounts.xml");
    const std::string accounts(std::istreambuf_iterator<char>(file), {});
    std::ofstream(folder / "server/accounts.xml")
        << ReplaceAll(ReplaceAll(accounts, "OwnsCourseNotebook=\"1\"", ""), "TierName=\"Pro\"", "TierName=\"Legend\"");
  }
  ~OwnCodes() { std::filesystem::remove_all(folder); }

  // A code for each reward that isn't money, and the codes RICH and APPAREL.
  std::string Codes() {
    std::string codes = R"(<codes><code id="RICH"><e Type="AddCredits" Quantity="90000"/>)"
                        R"(<e Type="AddItem" Code="JEX_LEVEL_UP_10" Quantity="10"/></code>)"
                        R"(<code id="APPAREL">)";
    for (const char* piece : {"MEADOWGLOVE", "MEADOWSHIRT", "MAXSHIRT", "MAXPANTS"}) {
      codes += Format(R"(<e Type="AddItem" Code="JEX_GEAR_{0}" Quantity="1"/>)", {piece});
    }
    codes += "</code>";
    for (const char* part : {"server", "media"}) {
      for (const auto& file : std::filesystem::recursive_directory_iterator(sourceFolder / "sample" / part)) {
        if (file.path().extension() != ".xml") continue;
        pugi::xml_document document;
        document.load_file(file.path().c_str());
        for (const char* names : {"//*[starts-with(@Type,'Add')]", "//*[starts-with(@type,'Add')]"}) {
          for (const auto& found : document.select_nodes(names)) codes += CodeFor(found.node());
        }
      }
    }
    return codes + "</codes>";
  }
  std::string CodeFor(pugi::xml_node reward) {
    const auto value = [&](const char* name, const char* other) {
      return std::string(reward.attribute(reward.attribute(name) ? name : other).value());
    };
    const std::string type = value("Type", "type"), code = value("Code", "code");
    if (type == "AddCredits" || type == "AddCoins" || !ids.insert(type + code).second) return "";
    return Format(R"(<code id="{0}"><e Type="{1}" Code="{2}" Quantity="1"/></code>)", {Upper(type + code), type, code});
  }

  static std::string Upper(std::string text) {
    for (char& letter : text) letter = char(std::toupper(static_cast<unsigned char>(letter)));
    return text;
  }
};

// The director of a club gets everything that can be bought or won. Each item must have its effect.
struct Wares : OwnCodes, ServerPlayTest {
  using Look = std::function<double()>;

  Wares() : ServerPlayTest(folder) {
    client.SignIn("Alex", "larkclub5");
    client.token = client.Store("/auth/token", "id=").body;
    Redeem("RICH");
    ExperienceOfAnAce();  // The first round of the day brings more than the others.
  }

  double Number(const std::string& xml, const std::string& path) {
    pugi::xml_document document;
    document.load_string(xml.c_str());
    const double number = pugi::xpath_query(path.c_str()).evaluate_number(document);
    return std::isnan(number) ? 0 : number;
  }
  std::string Profile() {
    return client
        .Game(
            kGameServer, "GetProfile",
            R"("UserId":"Alex","FlashVersion":"x","IncludeMultiPlayerResults":"0","SwingDeviceType":"0","IncludeInventory":"1")")
        .body;
  }
  Look InProfile(const std::string& path) {
    return [=, this] { return Number(Profile(), path); };
  }
  Look OfClub(const std::string& fact) {
    return [=, this] {
      return Number(client.Game(kGameServer, "GetCountryClubInfo", R"("csClubId":"301")").body, "//@" + fact);
    };
  }
  double ExperienceOfAnAce() {
    const double before = InProfile("/response/@Experience")();
    StartGame("hole_1");
    HitTo("end=cup");
    return InProfile("/response/@Experience")() - before;
  }
  // How many of an aid's shots the next stroke uses up: 0 if the aid is switched off.
  Look UsedBy(const std::string& swing, const std::string& shotsLeft) {
    return [=, this] {
      const double before = InProfile("/response/@" + shotsLeft)();
      StartGame("hole_1");
      if (swing == "Putt") HitTo("surface=Green");
      const double left = std::atof(AttributeOf(HitTo("feet=40"), shotsLeft).c_str());
      return before - left;
    };
  }
  double EffectsOfTheNextBall() {
    StartGame("hole_1");
    return std::atof(AttributeOf(HitTo("feet=40"), "BallEffectCount").c_str());
  }
  double Cards() {
    return Number(client.Game(kGameServer, "GetGearProgress", R"("UserId":"")").body, "sum(//@CardCount)");
  }
  void PutOn(const pugi::xml_node& piece) {
    const std::string slot = piece.attribute("slot").value(), code = piece.attribute("code").value();
    const std::string look = piece.select_node("levels/gearLevel[1]/assetUnlocks/assetId").node().child_value();
    const std::string outfit = Format(R"("{0}Code":"{1}","{0}AssetId":"{2}")", {slot, code, look});
    EXPECT_THAT(client.Game(kGameServer, "SetEquippedGear", outfit).body, testing::HasSubstr(code));
  }
  // Previews a shot from the first tee, wherever the ball lies.
  Point EndOf(const char* club, const char* swing, double power, const char* region) {
    const Stroke stroke{tee, Place(hole, "Medium"), club, swing, power, false, "Preview", region};
    return ReadPoint(AttributeOf(client.Game(kGameServer, "ShotPreview", stroke.Parameters(game)), "EndPosition"));
  }
  static double Distance(Point from, Point to) { return std::hypot(to.x - from.x, to.y - from.y); }
  Look LengthOf(const char* club, const char* order = nullptr) {
    return [=, this] {
      StartGame("hole_1");
      if (order) HitTo(order);
      return Distance(tee, EndOf(club, "Full", 80, "Center"));
    };
  }
  // Minus the distance between a putt that was hit too early and one that was hit too late.
  Look StraightnessOf(const std::string& region) {
    return [=, this] {
      StartGame("hole_1");
      const auto putt = [&](const char* side) {
        return EndOf("JEX_08_01_Putter", "Putt", 30, (region + side).c_str());
      };
      return -Distance(putt("Left"), putt("Right"));
    };
  }

  const std::map<std::string, Look> looks = {
      {"Ball", InProfile("sum(//@BallCount)")},
      {"Club", InProfile("count(//@ClubId)")},
      {"Bundle", InProfile("count(//@ClubId)")},
      {"Bag", InProfile("count(//@BagId)")},
      {"Gear", [this] { return Cards(); }},
      {"CountryClubTicket", InProfile("/response/@PassCount")},
      {"CountryClubSuperTicket", OfClub("BonusSuperPassCount")},
      {"CountryClubCourse", OfClub("CourseBuilderCount")},
      {"xp", [this] { return ExperienceOfAnAce(); }},
      {"PremierMembership", [this] { return ExperienceOfAnAce(); }},
      {"RuvizuDid", UsedBy("Putt", "RuvizuDidShotsLeft")},
      {"DoraVez", UsedBy("Full", "DoraVezShotsLeft")},
      {"SlowMeter", InProfile("//powerUpDef[@id='JEX_SLOW_METER_BOOST']/@shotsLeft")},
      {"ZuzuBallEffects", [this] { return EffectsOfTheNextBall(); }},
      {"CourseNotebook", InProfile("/response/@OwnsCourseNotebook")},
      {"LevelUp", InProfile("/response/@Level")},
      {"CoinSpin", InProfile("/response/@CoinSpinCount")},
      {"CoinScratcher", InProfile("/response/@CoinScratcherCount")},
      {"AddXp", InProfile("/response/@Experience")},
  };

  const std::map<std::string, Look> helps = {
      {"percentXP", [this] { return ExperienceOfAnAce(); }},
      {"distanceDrivers", LengthOf("Jex_08_01_Driver10.5")},
      {"distanceIrons", LengthOf("JEX_08_01_7I")},
      {"distanceWoods", LengthOf("JEX_08_01_3W")},
      {"distanceHybrids", LengthOf("JEX_08_01_4H")},
      {"distanceWedges", LengthOf("JEX_08_01_PW")},
      {"spinIrons", [this] { return -LengthOf("JEX_08_01_7I")(); }},  // with more spin, the ball stops sooner
      {"surfacePowerRough", LengthOf("JEX_08_01_7I", "surface=Rough1")},
      {"puttPrecision", StraightnessOf("Sweet")},
      {"puttForgiveness", StraightnessOf("Miss")},
  };
  pugi::xml_document hole;
  Point tee;

  void Redeem(const std::string& code) {
    EXPECT_EQ(client.Store("/campaign/" + code + "/redeem", "ignore=").status, 200) << code;
  }
  std::string Item(const std::string& id) { return client.Store("/zazuraz/item/" + id, "ignore=").body; }
  std::string KindOf(const std::string& id) {
    pugi::xml_document document;
    document.load_string(Item(id).c_str());
    const std::string type = document.select_node("//Item/ItemType").node().child_value();
    return type == "Snack" ? BenefitOf(id) : type;
  }
  std::string BenefitOf(const std::string& id) {
    for (const char* file : {"PowerUps.xml", "zazuraz.xml"}) {
      const auto definitions = Load(folder / "media" / file);
      const std::string path = "//*[@id='" + id + "']/powerUpParams/@benefitType";
      if (const auto found = definitions.select_node(path.c_str())) return found.attribute().value();
    }
    return "unknown";
  }
  void Expect(const std::string& kind, const std::string& ware, const std::function<void()>& get) {
    SCOPED_TRACE(kind + ": " + ware);
    ASSERT_TRUE(looks.contains(kind)) << "the test should have a check for this effect";
    const double before = looks.at(kind)();
    get();
    EXPECT_GT(looks.at(kind)(), before);
  }
  // Buys the first option of a set that the player's level allows.
  void Buy(const std::string& id, const std::vector<std::string>& options = {""}) {
    Expect(KindOf(id), id, [&] {
      RawReply bought;
      for (std::size_t i = 0; bought.status != 200 || bought.headers.contains("warning"); ++i) {
        ASSERT_LT(i, options.size()) << bought.headers["warning"];
        const std::string choice = options[i].empty() ? "" : "&groupKey=" + options[i];
        bought = client.Store("/zazuraz/item/" + id + "/purchase",
                              "quantity=1" + choice + "&autoEquip=1&isInVelmoraGame=0&returnRecommendations=0");
      }
    });
  }
  std::string KindOfReward(const std::string& id) {
    if (id.starts_with("AddItem")) return KindOf(id.substr(7));
    if (id == "AddSpins") return "CoinSpin";
    if (id == "AddScratchers") return "CoinScratcher";
    return id.starts_with("AddApparelPack") || id.starts_with("AddGear") ? "Gear" : id;
  }
};

TEST_F(Wares, EveryPurchaseHasAnEffect) {
  for (const char* single : {"JEX_12_01_Driver", "JEX_BREEZE_SET", "JEX_BAG_HARBOUR", "JEX_APPAREL_PACK_SILVER",
                             "JEX_COIN_SPIN", "JEX_COIN_SCRATCHER", "JEX_SLOW_METER_BOOST"}) {
    Buy(single);
  }
  const auto shop = Load(folder / "server/shop.xml");
  for (const auto set : shop.child("shop").child("sets").children("set")) {
    std::vector<std::string> options;
    for (const auto option : set.children("option")) options.push_back(option.attribute("key").value());
    Buy(set.attribute("id").value(), options);
  }
}

TEST_F(Wares, EveryRewardHasAnEffect) {
  EXPECT_GT(ids.size(), 8U);
  for (const std::string& reward : ids) Expect(KindOfReward(reward), reward, [&] { Redeem(Upper(reward)); });
}

TEST_F(Wares, AreNotUsedUpWhereTheyCannotHelp) {
  for (const char* pal : {"JEX_RUVIZUDID_OPTION_SET", "JEX_DORAVEZ_OPTION_SET"}) Buy(pal, {"20 Shots"});
  Buy("JEX_SLOW_METER_BOOST");
  const auto left = [&] {
    std::vector<double> counts;
    for (const char* aid : {"JEX_RUVIZUDID", "JEX_DORAVEZ", "JEX_SLOW_METER_BOOST"}) {
      counts.push_back(InProfile(Format("//powerUpDef[@id='{0}']/@shotsLeft", {aid}))());
    }
    return counts;
  };
  const auto before = left();
  for (const double count : before) ASSERT_GT(count, 0);
  const auto hit = [&](const char* course, const char* from, double ballSpeed) {
    hole.load_string(server.Get(server.Http() + "/media/courses/" + course + "/hole1/hole.xml").body.c_str());
    const Stroke stroke{.from = Place(hole, from),
                        .aim = Place(hole, "Easy"),
                        .kind = ballSpeed > 0 ? "SkyTrak" : "Normal",
                        .ballSpeed = ballSpeed};
    EXPECT_EQ(client.Game(kGameServer, "HitBallE", stroke.Parameters(game)).status, 200);
  };
  StartGame("hole_1", "Type=5;CourseId=PH8_11_DR_01");
  hit("PH8_11_DR_01", "BlackTee", 0);
  EXPECT_EQ(left(), before) << "a lesson should not use up aids";
  StartGame("hole_1");
  hit("LARK", "Tee_1", 110);
  EXPECT_EQ(left(), before) << "a shot with a swing device should not use up aids";
  StartGame("hole_1");
  hit("LARK", "Tee_1", 0);
  EXPECT_EQ(left(), (std::vector{before[0], before[1] - 1, before[2] - 1}));
}

TEST_F(Wares, EveryApparelBonusHasAnEffect) {
  // The client's meter uses the first four. The last one shows in a coin game.
  const std::set<std::string> elsewhere = {"meterSpeedDrivers", "meterSpeedIrons", "sweetSpotDrivers", "sweetSpotIrons",
                                           "percentCoinEarnings"};
  hole.load_string(server.Get(server.Http() + "/media/courses/LARK/hole1/hole.xml").body.c_str());
  tee = Place(hole, "Tee_2");
  Redeem("APPAREL");
  const auto gear = Load(folder / "media/Gear.xml");
  std::set<std::string> seen;
  for (const auto found : gear.select_nodes("//gearLevel[@level='1']/gearStats/@*")) {
    const std::string statistic = found.attribute().name();
    if (elsewhere.contains(statistic) || !seen.insert(statistic).second) continue;
    SCOPED_TRACE(statistic);
    ASSERT_TRUE(helps.contains(statistic)) << "the test should have a check for this effect";
    const auto piece = found.parent().parent().parent().parent();
    const std::string plain = Format("//gearDef[@slot='{0}']", {piece.attribute("slot").value()});
    PutOn(gear.select_node(plain.c_str()).node());
    const double before = helps.at(statistic)();
    PutOn(piece);
    EXPECT_GT(helps.at(statistic)(), before);
  }
}

}  // namespace
