/*
 * Loads the settings of one server environment from the packaged resources and keeps them for the
 * whole process. Init() follows an alias if there is one, reads the XML record through the
 * Fields() methods, adds the name and version, and only then replaces the shared instance. The
 * address getters fill templates from these settings with the platform, the version and the user.
 * They take the version from Instance(), so Init() must have run before them.
 */
#include "core/config/EnvironmentConfig.h"

#include "core/strings/EnumConverter.h"
#include "engine/data/Digest.h"
#include "engine/data/Format.h"
#include "engine/data/Text.h"
#include "engine/files/PackagedRecord.h"
#include "engine/object/ProcessWide.h"
#include "engine/web/WebForm.h"

static ProcessWide<EnvironmentConfig> instance;

const EnvironmentConfig& EnvironmentConfig::Instance() { return *instance; }

namespace {
// An environment's file may just name another environment whose settings it shares.
struct EnvironmentAlias {
  std::string like;
  void Fields(XmlFields& f) { f.Attribute("like", like); }
};
}  // namespace

void EnvironmentConfig::Init(const std::string& environmentName) {
  std::string path = GetStaticEnvironmentPath() + environmentName;
  // The blank before "like=" keeps longer attribute names that end in "like" from matching. A
  // missing text counts as no alias here.
  if (Resources::FindText(path).value_or("").find(" like=") != std::string::npos) {
    // Followed only once: the file named here must hold the settings themselves, not another
    // alias.
    path = GetStaticEnvironmentPath() + Resources::GetRecord<EnvironmentAlias>(path).like;
  }
  const auto version = Resources::FindText("VersionNumber");
  // Throws before the shared instance is touched, so a failed Init() leaves the earlier settings
  // in place.
  if (!version) throw std::runtime_error("The client is not complete: VersionNumber");

  auto config = Resources::GetRecord<EnvironmentConfig>(path);
  // The name that was asked for, even if the settings come from the environment that an alias
  // names.
  config.environmentName = environmentName;
  // Trimmed because the text may end in a line break, which would otherwise get into the
  // addresses.
  config.versionNumber = Trim(*version);
  // Only this address has the placeholder replaced: with version 1.2, "media/${version}/x" becomes
  // "media/1.2/x".
  config.media.tabletMediaBaseUrl = ReplaceAll(config.media.tabletMediaBaseUrl, "${version}", config.versionNumber);
  *instance = std::move(config);
}

// If an id occurs twice, the first event wins. An unknown id gives no token, which the caller must
// handle.
std::optional<std::string> EnvironmentConfig::AttributionApi::GetToken(std::string_view eventId) const {
  for (const AttributionEvent& event : events) {
    if (event.id == eventId) return event.token;
  }
  return std::nullopt;
}

// Base64 can contain "+", "/" and "=", which have a meaning of their own in addresses, hence the
// escaping. For the user "a", the text "a#" is encoded as "YSM=" before it is escaped.
static std::string Identity(const std::string& username) { return EscapeUrl(Base64Encode(username + "#")); }
std::string EnvironmentConfig::UserInteraction::GetFAQUrl(const std::string& username) const {
  return Format(faq, {EnumConverter::PlatformToFeedback(), Instance().GetVersionNumber(), Identity(username)});
}
std::string EnvironmentConfig::UserInteraction::GetGlossaryUrl(const std::string& username) const {
  return Format(glossary, {EnumConverter::PlatformToFeedback(), Instance().GetVersionNumber(), Identity(username)});
}
// Here the identity is the fourth value, after the referrer, while the FAQ and glossary templates
// get it as the third. The templates depend on this order.
std::string EnvironmentConfig::UserInteraction::GetFeedbackUrl(const std::string& referrer,
                                                               const std::string& username) const {
  return Format(feedback, {EnumConverter::PlatformToFeedback(), Instance().GetVersionNumber(), EscapeUrl(referrer),
                           Identity(username)});
}

// In this and the following methods, the quoted names are those in the packaged XML. A member can
// be renamed freely, but a quoted name must change together with the files.
void EnvironmentConfig::APIKeys::Fields(XmlFields& f) {
  f.Attribute("socialApiKey", socialApiKey);
  f.Attribute("errorTrackingKey", errorTrackingKey);
}
void EnvironmentConfig::AppStore::Fields(XmlFields& f) { f.Attribute("policyURL", policyURL); }
void EnvironmentConfig::PlatformAchievements::Fields(XmlFields& f) { f.Attribute("prefix", prefix); }
void EnvironmentConfig::CommunitySite::Fields(XmlFields& f) {
  f.Attribute("hostname", hostname);
  f.Attribute("unboundEmailDomain", unboundEmailDomain);
}
void EnvironmentConfig::GameServer::Fields(XmlFields& f) {
  f.Attribute("hostname", hostname);
  f.Attribute("domainName", domainName);
  f.Attribute("genericRouterPath", genericRouterPath);
  f.Attribute("productRouterPath", productRouterPath);
  f.Attribute("gameServerPath", gameServerPath);
}
void EnvironmentConfig::ZuzuApi::Fields(XmlFields& f) {
  f.Attribute("hostname", hostname);
  f.Attribute("callrouterPath", callrouterPath);
}
void EnvironmentConfig::Automation::Fields(XmlFields& f) { f.Attribute("hostname", hostname); }
void EnvironmentConfig::AttributionEvent::Fields(XmlFields& f) {
  f.Attribute("id", id);
  f.Attribute("token", token);
}
void EnvironmentConfig::AttributionApi::Fields(XmlFields& f) {
  f.Attribute("enabled", enabled);
  f.Attribute("useSandbox", useSandbox);
  f.Attribute("appToken", appToken);
  f.Attribute("defaultTrackerToken", defaultTrackerToken);
  // The order of the entries matters if ids repeat, as GetToken() takes the first match.
  f.List("events", "event", events);
}
void EnvironmentConfig::AnalyticsApi::Fields(XmlFields& f) {
  f.Attribute("apiKey", apiKey);
  f.Attribute("environment", environment);
}
void EnvironmentConfig::PushMessaging::Fields(XmlFields& f) { f.Attribute("senderId", senderId); }
void EnvironmentConfig::Media::Fields(XmlFields& f) {
  f.Attribute("mediaBaseUrl", mediaBaseUrl);
  f.Attribute("hdMediaBaseUrl", hdMediaBaseUrl);
  // May contain "${version}", which Init() replaces after the record has been read.
  f.Attribute("tabletMediaBaseUrl", tabletMediaBaseUrl);
  f.Attribute("tabletMediaBundlePath", tabletMediaBundlePath);
  f.Attribute("dmsBaseUrl", dmsBaseUrl);
  f.Attribute("useBinaryXml", useBinaryXml);
}
// The first three are templates for the getters above, so their placeholders must suit the values
// passed there.
void EnvironmentConfig::UserInteraction::Fields(XmlFields& f) {
  f.Attribute("faq", faq);
  f.Attribute("feedback", feedback);
  f.Attribute("glossary", glossary);
  f.Attribute("surveyWall", surveyWall);
  f.Attribute("socialPost", socialPost);
  f.List("rewrites", "rewrite", rewrites);
}
void EnvironmentConfig::ScreenResolution::Fields(XmlFields& f) {
  f.Attribute("width", width);
  f.Attribute("height", height);
  f.Attribute("aspectRatio", aspectRatio);
  f.Attribute("alwaysInclude", alwaysInclude);
}
void EnvironmentConfig::DeviceResolutions::Fields(XmlFields& f) { f.List("resolutions", "resolution", resolutions); }
// The environment's name and the version aren't read here; Init() sets them afterwards. Each
// section describes its own content, so a new one needs a line here as well as its own fields.
void EnvironmentConfig::Fields(XmlFields& f) {
  f.Element("apiKeys", apiKeys);
  f.Element("appStore", appStore);
  f.Element("platformAchievements", platformAchievements);
  f.Element("communitySite", communitySite);
  f.Element("gameServer", gameServer);
  f.Element("zuzuApi", zuzuApi);
  f.Element("automation", automation);
  f.Element("attribution", attribution);
  f.Element("analytics", analytics);
  f.Element("push", push);
  f.Element("media", media);
  f.Element("wwwFactory", wwwFactory);
  f.Element("userInteraction", userInteraction);
  f.Element("deviceResolutions", deviceResolutions);
}
