/*
 * Opens the game's links and reads the pages behind them from the local server, to find links that
 * lead nowhere, show the wrong language or don't know the player. Device collects the addresses
 * that the game opens, and WebPages reads those that have been added since the last check. The
 * first test follows the links in menus and dialogs, the second those found in the sample data.
 * The config has to be loaded before a link is opened, because addresses such as that of the
 * store's policy are taken from it.
 */
#include <fstream>
#include <gmock/gmock.h>
#include <regex>
#include <sstream>

#include "Paths.h"
#include "core/config/EnvironmentConfig.h"
#include "core/config/MobileConfigRepository.h"
#include "core/strings/StringTable.h"
#include "engine/data/XmlFields.h"
#include "engine/device/Device.h"
#include "engine/ui/touch/UiInput.h"
#include "net/SignedInTest.h"
#include "options/TopOptionsCommand.h"
#include "services/adverts/AdLogic.h"
#include "social/sharing/TwitterTweetCommand.h"
#include "state/options/OptionsLogic.h"
#include "tournaments/TournamentDialogs.h"
#include "ui/links/ExternalLinkLogic.h"

namespace {
// Reads the pages that the client opens from the local server, as a browser does.
struct WebPages : SignedInScreenTest {
  WebPages() {
    const RawReply config = server.Get(server.Http() + "/tablet/DynamicEnvironmentConfig/Android/Live.xml");
    MobileConfigRepository::Add(ParseXml<MobileConfigVars>(config.body));
  }
  std::string Read(const std::string& url) {
    RawReply reply = server.Get(url);
    // The redirect hands over a cookie that the next request has to send back, as a browser would.
    // It is followed once, and its location has to be a path on the same server.
    if (reply.status == 303) {
      const auto cookie = reply.headers.find("set-cookie");
      // Keeps the part before the first semicolon: "a=b; Path=/" becomes "a=b". Without a
      // semicolon find returns npos, and the whole value is kept.
      const std::string known = cookie == reply.headers.end() ? "" : cookie->second.substr(0, cookie->second.find(';'));
      reply = server.Get(server.Http() + reply.headers.at("location"), {"Cookie: " + known});
    }
    // The replacement text contains no html tag, so the language check fails and its message shows
    // the status.
    return reply.status == 200 ? reply.body : "no page: " + std::to_string(reply.status);
  }
  // At least one page was opened, and all are in the client's language.
  void ExpectPages(const std::string& who) {
    const auto& opened = Device::OpenedUrls();
    EXPECT_GT(opened.size(), seen) << who;
    // seen counts the addresses already checked. Moving it up to the end here is what lets the
    // next call notice whether anything new was opened.
    for (; seen < opened.size(); ++seen) {
      const std::string page = Read(opened[seen]);
      EXPECT_THAT(page, testing::HasSubstr("<html lang=\"" + StringTable::LanguageCode() + "\">"))
          << who << opened[seen];
      // These words appear on the page that is shown to an unknown player, in the language of the
      // client.
      EXPECT_THAT(page, testing::Not(testing::HasSubstr(StringTable::LanguageCode() == "en" ? "Open it" : "Öffne")))
          << who << " doesn't know the player: " << opened[seen];
    }
  }
  void Click(const std::string& name) {
    // A dialog may take some frames to build its buttons, so the click waits for the object. The
    // 20 frames afterwards make one second.
    RunUntil([&] { return world.Root()->FindByName(name); });
    UiInput::Click(world.Root()->FindByName(name));
    for (int frame = 0; frame < 20; ++frame) world.Step(0.05);
  }
  std::size_t seen = 0;
};

TEST_F(WebPages, ExistForEveryLinkInThePlayersLanguage) {
  using namespace ExternalLinkLogic;
  const std::pair<const char*, std::function<void()>> links[] = {
      {"help", OptionsLogic::FAQ},
      {"glossary", OptionsLogic::Glossary},
      {"terms", OptionsLogic::TOS},
      {"privacy", OptionsLogic::Privacy},
      {"contact", OptionsLogic::Contact},
      {"brackets", OpenCommunitySiteHelpPageBracket},
      {"clashes", OpenCommunitySiteHelpPageClash},
      {"payouts", OpenCommunitySiteHelpPagePayout},
      {"ready-go", OpenCommunitySiteHelpPageReadyGo},
      {"home", [] { OpenTargetedCommunitySite("", ""); }},
      {"partner", [] { OpenTargetedCommunitySite("partner/terms", "partner/terms"); }},
      {"partner's privacy", [] { OpenTargetedCommunitySite("partner/privacy", "partner/privacy"); }},
      {"surveys", [] { OpenUrl(AdLogic::RevUWallUrl()); }},
      {"store", [] { OpenUrl(EnvironmentConfig::Instance().appStore.policyURL); }},
      {"post", [] { SendTweetCommand::Create(nullptr, "Birdie!")->Run(); }},
  };
  // Two languages and two kinds of device make four rounds for each of the 15 links.
  for (const char* language : {"en", "de"}) {
    StringTable::SetLanguageByCode(language);
    for (const bool isDesktop : {false, true}) {
      Device::SetDesktop(isDesktop);
      for (const auto& [name, open] : links) {
        open();
        ExpectPages(name);
      }
    }
    // The inner loop ends with a desktop, which would otherwise stay set for the options and for
    // the next language.
    Device::SetDesktop(false);

    const auto options = TopOptionsCommand::Create(nullptr);
    options->Run();
    Click("accountButton");
    for (const char* button :
         {"changeContactInfoButton", "changePasswordButton", "transactionHistoryButton", "termsAndPrivacyButton"}) {
      Click(button);
      // The address may be opened some frames after the click, and ExpectPages doesn't wait.
      RunUntil([&] { return Device::OpenedUrls().size() > seen; });
      ExpectPages(button);
    }
    options->StartRoutine(TournamentDialogs::OpenRules(options, "5a0c1f6e-3d52-4c1b-9f5e-7c2a8d4b6101"));
    RunUntil([&] { return Device::OpenedUrls().size() > seen; });
    EXPECT_THAT(Read(Device::OpenedUrls().back()), testing::HasSubstr("Harbour Open"));
    // This page was read here and not by ExpectPages, so it has to be counted by hand. Otherwise
    // the next call would take it for a new one.
    ++seen;
    options->Destroy();
    world.Step();
  }
}

// The links in definitions, messages and prompts.
TEST_F(WebPages, ExistForEveryLinkInTheSampleData) {
  // The first group matches an address in quotes, the second one that is the whole text of an
  // element. Only one of them is set in a match.
  const std::regex link(R"re("(https?://[^"]+|/pages/[^"]+)"|>(https?://[^<]+|/pages/[^<]+)<)re");
  int found = 0;
  for (const auto& file : std::filesystem::recursive_directory_iterator(sourceFolder / "sample")) {
    if (file.path().extension() != ".xml") continue;
    std::ostringstream text;
    text << std::ifstream(file.path()).rdbuf();
    // The iterator below refers to the characters of this string, so it has to be a variable that
    // outlives the loop.
    const std::string content = text.str();
    for (std::sregex_iterator match(content.begin(), content.end(), link), end; match != end; ++match) {
      std::string address = (*match)[1].matched ? (*match)[1] : (*match)[2];
      // Names of XML namespaces look like links, but aren't pages that the game opens.
      if (address.find("www.w3.org") != address.npos) continue;
      if (address.starts_with('/')) address = server.Http() + address;
      ExternalLinkLogic::OpenUrl(address);
      ExpectPages(file.path().filename().string());
      ++found;
    }
  }
  // Guards against a wrong folder or pattern, with which the loop would check nothing and pass.
  EXPECT_GT(found, 6);
}
}  // namespace
