/*
 * Checks country and state codes, device classes by memory, links to the community site, and when
 * a review may be asked for. The device and review tests set the global state they rely on, such
 * as the mobile config, the clock and the launch count. The review test is one sequence: each
 * answer depends on the launches and times left by the steps before.
 */
#include <gtest/gtest.h>

#include "core/config/EnvironmentConfig.h"
#include "core/config/MobileConfigRepository.h"
#include "core/util/JexUtilities.h"
#include "engine/data/DateTime.h"
#include "engine/device/Device.h"
#include "engine/object/Clock.h"
#include "engine/object/World.h"

TEST(JexUtilities, ConvertCountryAndStateCodes) {
  using namespace JexUtilities;
  // An unknown code is not an error: it comes back in capitals.
  const std::pair<const char*, const char*> countries[] = {{"us", "USA"}, {"gb", "GBR"},  {"TF", "ATF"},
                                                           {"xx", "XX"},  {"usa", "USA"}, {"U", "U"}};
  for (const auto& [two, three] : countries) EXPECT_EQ(GetThreeLetterCountryCode(two), three);
  // Case does not matter, and a name that is not found is returned unchanged.
  const std::pair<const char*, const char*> states[] = {
      {"new york", "NY"}, {"Washington, D.C.", "DC"}, {"Washington", "WA"}, {"Ontario", "Ontario"}};
  for (const auto& [name, code] : states) EXPECT_EQ(ConvertFullStatename(name), code);
}

TEST(JexUtilities, ClassifyDevicesByMemory) {
  World world;
  MobileConfigVars config;
  for (const bool low : {false, true}) {
    // The flag adds 0 or 1, so the threshold is first equal to the memory and then one above it.
    // Equal is not low. The second Add must take the place of the first config.
    config.lowMemoryDevice.threshold = Device::Memory() + low;
    MobileConfigRepository::Add(config);
    EXPECT_EQ(JexUtilities::IsLowMemoryDevice(), low);
    EXPECT_EQ(JexUtilities::MeetsDeviceSpec(DeviceSpec::LowMemoryDevices), low);
    EXPECT_EQ(JexUtilities::MeetsDeviceSpec(DeviceSpec::HighMemoryDevices), !low);
    EXPECT_TRUE(JexUtilities::MeetsDeviceSpec(DeviceSpec::AllDevices));
  }
  EXPECT_FALSE(JexUtilities::MeetsDeviceSpec(DeviceSpec(7)));
}

TEST(JexUtilities, EscapeParametersOfCommunitySiteUrls) {
  World world;
  EnvironmentConfig::Init("Live");
  const std::string url = JexUtilities::CSPageUrlBuilder("/help/", "a&b=c");
  // The & after the value proves that it ends there, with nothing added.
  EXPECT_NE(url.find("returnUrl=%2Fhelp%2F&"), url.npos) << url;
  EXPECT_NE(url.find("&a_t=a%26b%3Dc&"), url.npos) << url;
  // A path that is already escaped must not be escaped again, which would turn %2F into %252F.
  EXPECT_NE(JexUtilities::CSPageUrlBuilder("%2Fhelp", "").find("returnUrl=%2Fhelp&"), url.npos);
}

TEST(AppReview, WaitsForLaunchesAndHours) {
  using namespace JexUtilities;
  World world;
  Clock::SetByHand(DateTime(2026, 1, 1).Ticks());
  for (int launch = 0; launch < 3; ++launch) IncrementLaunchCount();
  EXPECT_FALSE(IsAppEligibleForReview(3, 24)) << "the first check should never allow a review";
  EXPECT_FALSE(IsAppEligibleForReview(4, 24));
  EXPECT_FALSE(IsAppEligibleForReview(3, 24)) << "exactly 24 hours should not be enough";
  // The launch count is the same as in the refused check above, so the advanced clock alone makes
  // the difference.
  Clock::Advance(1);
  EXPECT_TRUE(IsAppEligibleForReview(3, 24));
  SetReviewTimeToCurrentTime();
  // Recording a review starts the launches afresh: the earlier three no longer meet a minimum of
  // one, but a single new launch does.
  EXPECT_FALSE(IsAppEligibleForReview(1, 0));
  IncrementLaunchCount();
  EXPECT_TRUE(IsAppEligibleForReview(1, 0));
  EXPECT_FALSE(IsAppEligibleForReview(1, 1));
  // After the reset the limits just refused are met at once, with no new launch and no clock step.
  ResetAppReview();
  EXPECT_TRUE(IsAppEligibleForReview(1, 1));
}
