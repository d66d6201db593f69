#include <gtest/gtest.h>

#include "core/config/EnvironmentConfig.h"
#include "engine/files/UserFiles.h"
#include "engine/object/Log.h"
#include "engine/object/World.h"
#include "services/CrashlyticsJex.h"
#include "services/ErrorTrackingManager.h"
#include "services/EventLogic.h"

TEST(ErrorTracking, WritesTheTrailOfAnError) {
  World world;
  ErrorTrackingManager::LeaveBreadcrumb("too early");
  ErrorTrackingManager::Init();
  ErrorTrackingManager::SetUsername("Marlow");
  EXPECT_TRUE(ErrorTrackingManager::BreadCrumbAssert(true, "F", "unseen"));
  EXPECT_FALSE(ErrorTrackingManager::BreadCrumbAssert(false, "F", "c"));
  Log(LogLevel::Exception, "no answer");
  Log(LogLevel::Error, "an error is none");
  ErrorTrackingManager::CustomError("m");
  ErrorTrackingManager::LogHandledException(std::runtime_error("survived"));

  const std::string report = UserFiles::Read("crash-report.txt").value();
  for (const char* text : {"Marlow", "survived", "\nF - c\n", "\nUnhandledException - no answer", "\nERROR: m\n"}) {
    EXPECT_NE(report.find(text), report.npos) << text << " in\n" << report;
  }
  for (const char* text : {"too early", "unseen", "an error"}) EXPECT_EQ(report.find(text), report.npos) << text;
}

TEST(EventLogic, PlacesItsEvents) {
  World world;
  std::vector<std::string> events;
  OnLogLine().Add(world.Root(), [&](const LogLine& line) {
    if (line.category == "analytics") events.push_back(line.text);
  });
  EventLogic::LogEvent("a", "", "b");
  EventLogic::LogVelMoraEvent("a", "b", 7);
  EventLogic::LogPromoBundleEvent("a", "b", "", 0);
  EventLogic::LogScreenResolution(1280, 720, false);
  EventLogic::LogRegistration("device");
  EventLogic::LogBrandImpressionEvent("a", "b", {{"Brand", "c"}});
  EXPECT_EQ(events, (std::vector<std::string>{
                        "a st2=b",
                        "a st1=Velmora st2=b v=7",
                        "a st1=Promotions st2=PromoBundles BundleName=b",
                        "ScreenResolution fullscreen=False resolution=1280x720",
                        "registation st1=device",
                        "BrandImpression Brand=c ImpressionLocation=b",
                    }));
}
