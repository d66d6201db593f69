/*
 * Loads the packaged settings for the live environment and checks that they are complete and carry
 * no authorizations.
 */
#include "core/config/EnvironmentConfig.h"

#include <gtest/gtest.h>

#include "engine/object/World.h"

TEST(EnvironmentConfig, PackagedFileIsValidAndHoldsNoCredentials) {
  World world;
  EnvironmentConfig::Init("Live");
  const EnvironmentConfig& config = EnvironmentConfig::Instance();
  EXPECT_FALSE(config.GetVersionNumber().empty());
  EXPECT_FALSE(config.IsDevEnvironment());
  EXPECT_EQ(config.media.tabletMediaBaseUrl.find('$'), std::string::npos);
  EXPECT_EQ(config.attribution.GetToken("registration"), "registration");
  // An unknown token is reported as missing, so callers have to handle an empty result.
  EXPECT_EQ(config.attribution.GetToken("absent"), std::nullopt);
  EXPECT_TRUE(config.wwwFactory.authorizations.empty()) << "the package should hold no credentials";
  // A wrong environment name throws instead of falling back to another one.
  EXPECT_THROW(EnvironmentConfig::Init("Absent"), std::runtime_error);
}
