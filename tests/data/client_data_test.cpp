/*
 * Checks how the client turns version manifests into URLs and which definition files it downloads
 * at start, using a test server that logs requests. Load runs a whole start command, and FilesOf
 * clears the log before an action, so a test can tell a download from a file kept since the last
 * load. Manifests queued with NextReply change versions and so make chosen files be fetched again.
 * What one Load leaves in the repositories is kept or replaced by the next, so the order of loads
 * within a test matters.
 */
#include <gmock/gmock.h>

#include "app/start/LoadClientCommand.h"
#include "core/config/MobileConfigRepository.h"
#include "core/strings/StringTable.h"
#include "data/MediaProvider.h"
#include "data/RefreshExternalStringsCommand.h"
#include "data/VersionManifest.h"
#include "engine/files/Settings.h"
#include "engine/ui/touch/PointerEvents.h"
#include "net/OnlineTest.h"
#include "net/errors/ErrorDialogPanel.h"
#include "play/world/SurfaceDef.h"
#include "shop/equipment/BallSetDef.h"
#include "shop/equipment/ClubDef.h"
#include "shop/equipment/ClubSetDef.h"
#include "shop/equipment/EquipmentDefRepository.h"
#include "shop/gear/PowerUpDef.h"

TEST(VersionManifest, LongestMatchingPrefixWins) {
  auto manifest = ParseXml<VersionManifest>(
      "<manifest mode='path' pathPrefix='/v/'><file url='assets/' version='1'/><file url='assets/community/' "
      "version='6'/><file url='assets/community/' version='7'/></manifest>");
  // Both community entries are longer than 'assets/' and match whatever the case; of the two equal
  // prefixes the later one wins, so the version is 7 and not 6. The caller's spelling stays in the
  // result.
  EXPECT_EQ(manifest.GetVersionUrl("Assets/Community/x.png"), "v/7/Assets/Community/x.png");
  EXPECT_EQ(manifest.GetVersionUrl("other.png"), "other.png");
  manifest.mode = VersionManifest::Mode::Query;
  EXPECT_EQ(manifest.GetVersionUrl("assets/a.png"), "assets/a.png?version=1");
}

namespace {
class ClientData : public OnlineTest {
 protected:
  // Creates a new command per call, so whatever a second Load skips has been remembered outside
  // the command.
  void Load() { Finish(LoadClientCommand::Create(nullptr, nullptr)); }

  // The files that are requested during the action, in order.
  std::vector<std::string> FilesOf(const std::function<void()>& action) {
    // Without clearing, a second FilesOf in the same test would also report the downloads of the
    // first.
    server.Post(server.Http() + "/control/clear", "");
    action();
    std::vector<std::string> files;
    const XmlDocument log(server.Log());
    for (XmlFields call : XmlFields(log).Children("call")) call.Attribute("operation", files.emplace_back());
    return files;
  }
};
}  // namespace

TEST_F(ClientData, IsDownloadedOnceWhileItStaysTheSame) {
  // Texts are stored per language, as in /tablet/StringTables/de/, so the language is chosen
  // before the files are counted.
  StringTable::SetLanguageByCode("en");
  const auto first = FilesOf([this] { Load(); });
  EXPECT_EQ(first.size(), 36U);
  EXPECT_THAT(first, testing::IsSupersetOf({"/media/awards.xml", "/tablet/deviceConfig.xml"}));
  EXPECT_TRUE(MobileConfigRepository::IsLoaded());
  EXPECT_EQ(SurfaceDefRepository::Get("Green")->surfaceGameParams.surfaceClass, "Green");
  EXPECT_EQ(SurfaceDefRepository::Find("Lava"), nullptr);

  // One file of the shop's group is never loaded, so the others are always reloaded.
  const std::vector<std::string> always{"/media/manifest.xml", "/tablet/manifest.xml", "/media/balls.xml",
                                        "/media/PowerUps.xml", "/media/zazuraz.xml"};
  EXPECT_THAT(FilesOf([this] { Load(); }), testing::UnorderedElementsAreArray(always));
  const auto changed = FilesOf([this] {
    // Queued inside the action, and thus after FilesOf has cleared the server. The reply gives a
    // version to app.xml alone, so that file is fetched besides the two manifests.
    server.NextReply("/media/manifest.xml", "<manifest mode='query'><file url='app.xml' version='2'/></manifest>");
    Load();
  });
  EXPECT_THAT(changed, testing::UnorderedElementsAre("/media/manifest.xml", "/tablet/manifest.xml", "/media/app.xml"));
}

TEST_F(ClientData, MediaFilesCanBePacked) {
  UsePackedFiles();
  const auto files = FilesOf([this] { Load(); });
  EXPECT_THAT(files, testing::AllOf(testing::Contains("/media/clubs.xml.bin"), testing::Contains("/tablet/Sound.xml"),
                                    testing::Not(testing::Contains("/media/clubs.xml"))));
  EXPECT_EQ(EquipmentDefRepository::GetEquipmentItemName("JEX_BAG_MEADOW"), "Meadow bag");
  EXPECT_EQ(SurfaceDefRepository::Get("Green")->surfaceGameParams.surfaceClass, "Green");
}

TEST_F(ClientData, FailedDownloadOffersARetry) {
  for (const char* mishap : {"status&value=404", "damage", "short"}) {
    server.Fault(std::string("times=6&operation=/media/xp.xml&kind=") + mishap);
    // The empty url is a prefix of any path, so this version also covers xp.xml. It is the
    // mishap's first letter: 's', 'd', 's'. Neighbouring rounds differ, which makes each round
    // download the file again.
    server.NextReply("/media/manifest.xml",
                     std::string("<manifest><file url='' version='") + mishap[0] + "'/></manifest>");
    const auto load = LoadClientCommand::Create(nullptr, nullptr);
    load->Run();
    const auto dialog = [this] { return world.Root()->FindInChildren<ErrorDialogPanel>(); };
    RunUntil([&] { return dialog() != nullptr; });
    GameObject* retry = dialog()->gameObject->FindByName("Button1");
    // The press continues the same command, which Finish then takes over although it is already
    // running.
    PointerEvents::Of(retry)->onClick.Raise(retry);
    Finish(load);
  }
  // Per round, six faulty replies lead to the dialog and the seventh request, after the press,
  // succeeds.
  EXPECT_EQ(CallsOf("/media/xp.xml"), 3 * 7);
}

TEST_F(ClientData, AWebPageDoesNotPassForAnEmptyFile) {
  // Only one reply is replaced, so clubs can still be found if the page is refused and the file
  // requested again.
  server.NextReply("/media/clubs.xml", "<html><body>We are back in a minute.</body></html>");
  Load();
  EXPECT_FALSE(EquipmentDefRepository::FindAll<ClubDef>().empty());
}

TEST_F(ClientData, BuildsPictureUrls) {
  // An empty prefix gives version 3 to the media URLs below, while the store and tablet URLs carry
  // no version.
  MediaProvider::MediaVersionManifest().files = {{"", "3"}};
  const std::string media = server.Http() + "/media/", tablet = server.Http() + "/tablet/",
                    store = server.Http() + "/store/";
  const std::string players = media + "assets/community/images/jex/";
  EXPECT_EQ(MediaProvider::GetAvatarImageUrl(""), players + "avatar_guest.png?version=3");
  EXPECT_EQ(MediaProvider::GetAvatarImageUrl("JEX_AVATAR_12.png"), players + "JEX_AVATAR_12.png?version=3");
  EXPECT_EQ(MediaProvider::GetAvatarImageUrl("me.png"), store + "upload/me.png");
  EXPECT_EQ(MediaProvider::GetAssetUrl("items/clubs.swf", "c1"), tablet + "items/clubs.swf/c1.png");
  EXPECT_EQ(MediaProvider::GetAssetUrl2("items/clubs.swf", "c1"), tablet + "items/clubs_c1.png");
  // The address already has a query, so the parameter is joined with '&' instead of '?'.
  EXPECT_EQ(MediaProvider::AddNoCacheQueryParam("a?b=1", 5), "a?b=1&noCache=5");
  Settings::SetInt("PICTURE_QUALITY", 1);
  EXPECT_EQ(MediaProvider::GetHDMediaUrl("a.png"), media + "hd/2560_60/a.png?version=3");
}

TEST_F(ClientData, TheShopsFilesAreReplacedTogether) {
  using namespace EquipmentDefRepository;
  Load();
  const auto set = Find<ClubSetDef>("Meadow irons");
  ASSERT_TRUE(set);
  EXPECT_EQ(set->GetMaxDistance(), 165);
  EXPECT_EQ(Find<PowerUpDef>("JEX_XP_BOOST")->powerUpParams.benefitType, PowerUpDef::BenefitType::Xp);
  EXPECT_EQ(Find<ClubDef>("JEX_XP_BOOST"), nullptr);
  EXPECT_EQ(GetEquipmentItemName("JEX_BAG_MEADOW"), "Meadow bag");
  EXPECT_EQ(GetGearCodeFromID("JEX_GEAR_FOXWINDCAP"), "FoxwindCap");
  const auto balls = FindAll<BallSetDef>();
  EXPECT_FALSE(balls.empty());

  // 'powerups' matches PowerUps.xml, whose group includes balls.xml, so that file is fetched a
  // second time. clubs.xml is outside the group and stays at one call.
  server.NextReply("/media/manifest.xml",
                   "<manifest mode='query'><file url='' version='1'/><file url='powerups' version='2'/></manifest>");
  Load();
  EXPECT_EQ(CallsOf("/media/balls.xml"), 2);
  EXPECT_EQ(CallsOf("/media/clubs.xml"), 1);
  // An equal count shows that the reloaded definitions replaced the old ones and were not appended
  // to them.
  EXPECT_EQ(FindAll<BallSetDef>().size(), balls.size());
}

TEST_F(ClientData, EveryRefreshDownloadsTheLanguagesTexts) {
  Load();
  StringTable::SetLanguageByCode("de");
  // Nothing changes between the two refreshes, yet both must download: this command does not skip
  // a file it already has.
  for (int i = 0; i < 2; ++i) Finish(RefreshExternalStringsCommand::Create(nullptr));
  EXPECT_EQ(CallsOf("/tablet/StringTables/de/StringTable.xml"), 2);
  EXPECT_EQ(StringTable::GetString("Goal.Name.FTE_LEVEL_2"), "Erreiche Level 2");
}

TEST_F(ClientData, DroppedTextsAreReloadedAtTheNextStart) {
  StringTable::SetLanguageByCode("de");
  Load();
  // Ends on the language that was loaded, so it is the detour through "fr" that drops the texts.
  // The next Load has to fetch them again although their version is unchanged.
  for (const char* code : {"fr", "de"}) StringTable::SetLanguageByCode(code);
  Load();
  EXPECT_EQ(StringTable::GetString("Goal.Name.FTE_LEVEL_2"), "Erreiche Level 2");
}
