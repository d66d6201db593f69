#pragma once
#include <fstream>
#include <iterator>

#include "Paths.h"
#include "engine/data/Text.h"
#include "localserver/LocalServer.h"

// Enables bundles, which the sample switches off because it has no store to pay for them.
inline void OfferBundles(const LocalServer& server) {
  const std::string settings = "/tablet/DynamicEnvironmentConfig/Android/Live.xml";
  std::ifstream file(sourceFolder / "sample" / settings.substr(1));
  std::string text(std::istreambuf_iterator<char>(file), {});
  text = ReplaceAll(text, "<promoBundles enabled=\"false\"", "<promoBundles enabled=\"true\"");
  text = ReplaceAll(text, "<levelUpBundles timeLimitHours=\"0\"", "<levelUpBundles timeLimitHours=\"24\"");
  server.Fault("kind=reply&times=0&operation=" + settings, text);
}
