/*
 * Runs error tracking, analytics and the Adjust helper in a bare World and reads back what they
 * leave in user files or in the list of outside calls. Error tracking keeps a running trail beside
 * its reports, and a trail still present at Init is taken as the mark of a crash. Analytics writes
 * nothing until a consent state has been set, and stops again once consent is denied.
 */
#include <gmock/gmock.h>

#include "account/consent/GDPRManager.h"
#include "engine/data/Text.h"
#include "engine/device/OutsideServices.h"
#include "engine/files/UserFiles.h"
#include "engine/object/Log.h"
#include "engine/object/World.h"
#include "services/AdjustHelper.h"
#include "services/AmplitudeManager.h"
#include "services/ErrorTrackingManager.h"
#include "services/EventLogic.h"
#include "state/player/Player.h"
#include "state/session/SessionLogic.h"

using testing::HasSubstr, testing::Not;
using State = GDPRManager::State;

TEST(ErrorTracking, WritesTheTrailOfAnError) {
  World world;
  // Init hasn't run yet, so this breadcrumb must be missing from the report.
  ErrorTrackingManager::LeaveBreadcrumb("too early");
  ErrorTrackingManager::Init();
  ErrorTrackingManager::SetUsername("Marlow");
  // Returns the condition it was given, and leaves the entry "F - c" only when that is false.
  EXPECT_TRUE(ErrorTrackingManager::BreadCrumbAssert(true, "F", "unseen"));
  EXPECT_FALSE(ErrorTrackingManager::BreadCrumbAssert(false, "F", "c"));
  // The report names the kind of error and the object, but must leave out the message, which may
  // hold what a player typed.
  RunGuarded(world.Root(), [] { Log(LogLevel::Exception, "what was typed"); });
  // A log line of level Error doesn't count as an error for the report, whereas CustomError does.
  Log(LogLevel::Error, "an error is none");
  ErrorTrackingManager::CustomError("m");
  ErrorTrackingManager::LogHandledException(std::runtime_error("survived"));

  const std::string report = UserFiles::Read("error-report.txt").value();
  for (const char* text :
       {"username: Marlow", "survived", "\nF - c\n", "\nUnhandledException - GameObject", "\nERROR: m\n"}) {
    EXPECT_THAT(report, HasSubstr(text));
  }
  for (const char* text : {"too early", "unseen", "typed", "an error"}) EXPECT_THAT(report, Not(HasSubstr(text)));
}

TEST(ErrorTracking, ReportsAClientThatCrashed) {
  // A report left by an earlier run would make the check for its absence fail.
  UserFiles::Remove("crash-report.txt");
  {
    World world;
    ErrorTrackingManager::Init();
    // The trail is bounded: of 1000 steps the last is kept, while step 500 has already been
    // dropped.
    for (int i = 0; i < 1000; ++i) ErrorTrackingManager::LeaveBreadcrumb("step " + std::to_string(i));
    const std::string trail = UserFiles::Read("crash-trail.txt").value();
    EXPECT_THAT(trail, HasSubstr("step 999\n"));
    EXPECT_THAT(trail, Not(HasSubstr("step 500\n")));
  }
  // Destroying the World is an orderly end, which removes the trail and leaves no crash report.
  EXPECT_FALSE(UserFiles::Exists("crash-trail.txt"));
  EXPECT_FALSE(UserFiles::Exists("crash-report.txt"));
  UserFiles::Write("crash-trail.txt", "the last step\n");  // left by a client that crashed
  World world;
  ErrorTrackingManager::Init();
  // A later handled exception must not displace the trail of the run that crashed.
  ErrorTrackingManager::LogHandledException(std::runtime_error("survived"));
  EXPECT_THAT(UserFiles::Read("crash-report.txt").value(), HasSubstr("the last step"));
}

namespace {
struct Analytics : testing::Test {
  // A file that doesn't exist yet reads as empty text.
  std::string Written() const { return UserFiles::Read("analytics.txt").value_or(""); }
  // Returns the events without the fields that all of them have.
  std::vector<std::string> Events() const {
    std::vector<std::string> events;
    for (std::string line : Split(Written(), "\n")) {
      // Lines without this field, such as those starting with "user", aren't events. The field
      // alone is longer than nine characters, so the substr below stays in range.
      if (line.find(" EventSource=Client") == line.npos) continue;
      events.push_back(ReplaceAll(line.substr(9), " EventSource=Client", ""));
    }
    return events;
  }
  World world;
};
}  // namespace

TEST_F(Analytics, SendsEventsWithTheirCategories) {
  GDPRManager::SetState(State::CONSENT_GRANTED);
  AmplitudeManager::Create();
  // An argument that is given wins over the map, so st2 is "b". An empty one lets the map's entry
  // stand, so st1 is "kept", and the empty st3 is left out.
  EventLogic::LogEvent("a", "", "b", "", {}, {{"st1", "kept"}, {"st2", "replaced"}});
  EventLogic::LogVelMoraEvent("a", "b", 7);
  EventLogic::LogPromoBundleEvent("a", "b", "", 0);
  EventLogic::LogScreenResolution(1280, 720, false);
  EventLogic::LogRegistration("device");
  EventLogic::LogBrandImpressionEvent("a", "b", {{"Brand", "c"}});
  EventLogic::LogCoinsGameEvent("a", "room");
  EventLogic::LogPlayerUnBlocked("a", "b");
  EventLogic::VideoAdCompleted("LoadGame", "c");
  // Fields are expected in the byte order of their keys, with capitals before small letters.
  EXPECT_EQ(Events(), (std::vector<std::string>{
                          "a st1=kept st2=b",
                          "a st1=Velmora st2=b v=7",
                          "a BundleName=b st1=Promotions st2=PromoBundles",
                          "ScreenResolution fullscreen=False resolution=1280x720",
                          "registation st1=device",
                          "BrandImpression Brand=c ImpressionLocation=b",
                          "a st1=Coins st2=CoinsGame st3=room",
                          "PlayerBlocked PlayerBlockedName=a PlayerBlockedUserID=b st1=BlockPlayer st2=BlockRemove",
                          "VideoAdCompleted provider=c st1=VideoAd st2=PostGame",
                      }));
}

TEST_F(Analytics, EventsFollowThePlayerAndRequireConsent) {
  AmplitudeManager::Create();
  EventLogic::LogEvent("too early");
  EXPECT_EQ(Written(), "");
  // This state doesn't hold events back: everything up to the denial below is written under it.
  GDPRManager::SetState(State::CONSENT_REQUIRED);
  EXPECT_THAT(Written(), HasSubstr(" offline\n"));

  const auto player = std::make_shared<Player>();
  ClientSession::Instance().activePlayer = player;
  // Ids are padded to five digits. Changing from 42 to 43 first clears the user and starts a new
  // device, so that the two players aren't linked.
  for (const int id : {42, 43}) {
    player->csUserId = id;
    EventLogic::LogPlayerSession();
  }
  EXPECT_THAT(Written(), HasSubstr("user 00042\n"));
  EXPECT_THAT(Written(), testing::ContainsRegex("user none\n.*new device\n.*user 00043\n"));

  // Splitting gives one piece more than there are matches, hence the minus one.
  const auto count = [&](const std::string& text) { return Split(Written(), text).size() - 1; };
  EventLogic::LogEvent("a");
  EventLogic::LogEvent("b");
  // Two events at the same level write the level once; only a change writes it again.
  EXPECT_EQ(count("user PlayerLevel=0"), 1U);
  player->level = 5;
  EventLogic::LogEvent("c");
  EXPECT_EQ(count("user PlayerLevel=5"), 1U);

  GDPRManager::SetState(State::CONSENT_DENIED);
  EventLogic::LogEvent("unseen");
  EXPECT_THAT(Written(), Not(HasSubstr("unseen")));
}

TEST(AdjustHelper, DoesNothingWithoutConfiguration) {
  World world;
  AdjustHelper::Init();
  // Consent is given, so only the lack of configuration can keep the list of calls empty.
  GDPRManager::SetState(State::CONSENT_GRANTED);
  AdjustHelper::TrackEvent("registration");
  EXPECT_TRUE(OutsideServices::Calls().empty());
}
