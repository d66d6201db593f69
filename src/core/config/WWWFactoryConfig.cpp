/*
 * Replaces URL prefixes according to a list of rules, and ties the web request settings to their
 * XML names.
 */
#include "core/config/WWWFactoryConfig.h"

#include "engine/data/Text.h"
#include "engine/data/XmlFields.h"

// Rules are tried in order and the result is not tried again. With "old/" replaced by "new/",
// "old/a.png" becomes "new/a.png". A rule for "img/" hides a later one for "img/small/", so longer
// prefixes must come first; an empty oldPrefix matches every URL.
std::string WWWFactoryConfig::Resolve(const std::vector<Rewrite>& rewrites, const std::string& url) {
  // The names are bound by position, so they depend on the order of the members in Rewrite.
  // Swapping its two strings would still compile but reverse the replacement.
  for (const auto& [oldPrefix, newPrefix, ignoreCase] : rewrites) {
    // For a URL shorter than the prefix, substr returns just what there is.
    const std::string_view start = std::string_view(url).substr(0, oldPrefix.size());
    if (ignoreCase ? EqualsIgnoringCase(start, oldPrefix) : start == oldPrefix) {
      return newPrefix + url.substr(oldPrefix.size());
    }
  }
  return url;
}

void WWWFactoryConfig::Authorization::Fields(XmlFields& f) {
  f.Attribute("host", host);
  f.Attribute("port", port);
  f.Attribute("protocol", protocol);
  f.Attribute("realm", realm);
  f.Attribute("user", user);
  f.Attribute("password", password);
}
void WWWFactoryConfig::Rewrite::Fields(XmlFields& f) {
  f.Attribute("oldPrefix", oldPrefix);
  f.Attribute("newPrefix", newPrefix);
  f.Attribute("ignoreCase", ignoreCase);
}
void WWWFactoryConfig::Fields(XmlFields& f) {
  f.List("authorizations", "authorization", authorizations);
  f.List("rewrites", "rewrite", rewrites);
}
