#pragma once
#include <cstdint>
#include <optional>
#include <string>
#include <vector>

#include "core/config/WWWFactoryConfig.h"

class XmlFields;

// The servers, keys and web pages that this build uses. The file is packaged with the build and read once at startup.
struct EnvironmentConfig {
  static constexpr const char* XmlName = "environment";
  static constexpr const char* kDevEnvironmentString = "Dev";

  struct APIKeys {
    std::string socialApiKey, errorTrackingKey;
    void Fields(XmlFields& f);
  };
  struct AppStore {
    std::string policyURL;
    void Fields(XmlFields& f);
  };
  struct PlatformAchievements {
    std::string prefix;
    void Fields(XmlFields& f);
  };
  struct CommunitySite {
    std::string hostname;
    std::string unboundEmailDomain;  // for the generated addresses of accounts without email
    void Fields(XmlFields& f);
  };
  struct GameServer {
    std::string hostname, domainName;
    std::string genericRouterPath = "/router/5_0f/default.ashx";
    std::string productRouterPath = "/router/5_0f/Jex/default.ashx";
    std::string gameServerPath = "/gameserver/2_0f/default.ashx";
    void Fields(XmlFields& f);
  };
  struct ZuzuApi {
    std::string hostname, callrouterPath = "/callspackler";
    void Fields(XmlFields& f);
  };
  // Server that sends scripts to debug builds to control them. Empty: none.
  struct Automation {
    std::string hostname;
    void Fields(XmlFields& f);
  };
  struct AttributionEvent {
    std::string id, token;
    void Fields(XmlFields& f);
  };
  struct AttributionApi {
    bool enabled = false, useSandbox = false;
    std::string appToken, defaultTrackerToken;
    std::vector<AttributionEvent> events;
    void Fields(XmlFields& f);
    std::optional<std::string> GetToken(std::string_view eventId) const;
  };
  struct AnalyticsApi {
    std::string apiKey, environment;
    void Fields(XmlFields& f);
  };
  struct PushMessaging {
    std::string senderId;
    void Fields(XmlFields& f);
  };
  // The base URLs of the media servers, and the paths that features append to them.
  struct Media {
    std::string mediaBaseUrl, hdMediaBaseUrl, tabletMediaBaseUrl, tabletMediaBundlePath, dmsBaseUrl;
    bool useBinaryXml = false;  // requests definition files in binary form
    void Fields(XmlFields& f);

    std::string promoBaseUrl() const { return dmsBaseUrl + "promos/"; }
    std::string customImageUrlPrefix() const { return dmsBaseUrl + "upload/"; }
    std::string clashBaseUrl() const { return mediaBaseUrl + "assets/tournament/jexclash/"; }
    std::string powerUpsPrefx() const { return mediaBaseUrl + "/assets/sprites/powerups/"; }
    static constexpr const char* prizeUrlPrefix = "assets/prizes/";
    static constexpr const char* promotionsUrlPrefix = "assets/promotion";
    static constexpr const char* communityUrlPrefix = "assets/community/";
    static constexpr const char* avatarImageUrlPrefix = "assets/community/images/jex/";
    static constexpr const char* zazUrazUrlPrefix = "assets/community/images/jex/zazuraz/assets/";
    static constexpr const char* countryClubImageUrlPrefix = "assets/community/images/jex/clubs/customize/";
    static constexpr const char* countryClubHeaderUrlPrefix = "assets/community/images/jex/clubs/header/";
    static constexpr const char* flagUrlPrefix = "assets/community/images/jex/flags/png/";
    static constexpr const char* gameLoaderUrlPrefix = "ads/gameloader/";
    static constexpr const char* inGameAdUrlPrefix = "ads/ingame/";
    static constexpr const char* equipmentPrefx = "assets/sprites/equipment/";
    static constexpr const char* shootoutsUrlPrefix = "courses/shootout/";
  };
  // Pages that open in the browser. Their URLs never contain the device id: the password of a device's account is made
  // from this id and the player's name.
  struct UserInteraction {
    std::string faq, feedback, glossary;
    std::string surveyWall;                           // base URL of the survey walls
    std::string socialPost;                           // the social network on which players post
    std::vector<WWWFactoryConfig::Rewrite> rewrites;  // for all opened URLs; "${language}" is the client's language
    void Fields(XmlFields& f);
    std::string GetFAQUrl(const std::string& username) const;
    std::string GetGlossaryUrl(const std::string& username) const;
    std::string GetFeedbackUrl(const std::string& referrer, const std::string& username) const;
  };
  struct ScreenResolution {
    std::int32_t width = 0, height = 0;
    std::string aspectRatio;
    bool alwaysInclude = false;  // offered even when the display can't show it
    void Fields(XmlFields& f);
  };
  struct DeviceResolutions {
    std::vector<ScreenResolution> resolutions;
    void Fields(XmlFields& f);
  };

  APIKeys apiKeys;
  AppStore appStore;
  PlatformAchievements platformAchievements;
  CommunitySite communitySite;
  GameServer gameServer;
  ZuzuApi zuzuApi;
  Automation automation;
  AttributionApi attribution;
  AnalyticsApi analytics;
  std::optional<PushMessaging> push;
  Media media;
  WWWFactoryConfig wwwFactory;
  UserInteraction userInteraction;
  DeviceResolutions deviceResolutions;
  std::string environmentName;
  void Fields(XmlFields& f);

  // The client can't start without its environment: a missing or broken file throws.
  static void Init(const std::string& environmentName);
  static const EnvironmentConfig& Instance();

  static std::string GetStaticEnvironmentPath() { return "StaticEnvironmentConfig/Android/"; }
  static std::string GetDynamicEnvironmentPath() { return "DynamicEnvironmentConfig/Android/"; }
  const std::string& GetVersionNumber() const { return versionNumber; }
  bool IsDevEnvironment() const { return environmentName == kDevEnvironmentString; }

 private:
  std::string versionNumber;
};
