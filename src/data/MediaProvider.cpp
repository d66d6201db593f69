/*
 * Builds URLs by joining a server's base address from the environment configuration with a folder
 * prefix and a file name. Paths on the media and tablet media servers go through a manifest, which
 * supplies the versioned path; promo, clash, custom image and profile URLs skip this step. The
 * manifests are shared state, so a URL made before a manifest is filled doesn't pick up its
 * version later. Asset paths that end in .gif or .swf are mapped to images on the tablet media
 * server.
 */
#include "data/MediaProvider.h"

#include "core/config/EnvironmentConfig.h"
#include "core/logging/DebugUtils.h"
#include "data/VersionManifest.h"
#include "engine/data/Random.h"
#include "engine/data/Text.h"
#include "engine/object/ProcessWide.h"
#include "state/options/OptionsLogic.h"

using String = const std::string&;
using Media = EnvironmentConfig::Media;

namespace MediaProvider {
static ProcessWide<VersionManifest> mediaManifest, tabletManifest;
static const Media& Servers() { return EnvironmentConfig::Instance().media; }

VersionManifest& MediaVersionManifest() { return *mediaManifest; }
VersionManifest& TabletVersionManifest() { return *tabletManifest; }

// The ending is appended, not exchanged: "a.xml" becomes "a.xml.bin".
std::string GetDefinitionPath(const std::string& path) {
  return EnvironmentConfig::Instance().media.useBinaryXml ? path + ".bin" : path;
}
std::string GetMediaUrl(String path) { return Servers().mediaBaseUrl + mediaManifest->GetVersionUrl(path); }
std::string GetHDMediaUrl(String path) {
  const auto quality = OptionsLogic::Options().pictureQuality.Get();
  if (quality == OptionsLogic::PictureQualityOption::Standard) return GetMediaUrl(path);
  // The manifest is asked for the plain path, as for standard quality. The quality folder goes in
  // front of the result and must not be part of the lookup.
  return Servers().hdMediaBaseUrl + "2560_60/" + mediaManifest->GetVersionUrl(path);
}
std::string GetTabletMediaUrl(String path) {
  return Servers().tabletMediaBaseUrl + tabletManifest->GetVersionUrl(path);
}
std::string GetTabletMediaBundleUrl(String name) { return GetTabletMediaUrl(Servers().tabletMediaBundlePath + name); }

// Doesn't use a manifest. The random parameter makes repeated requests differ, so that a cache is
// unlikely to answer with an older copy.
std::string GetClientVersionUrl() {
  return AddNoCacheQueryParam(Servers().tabletMediaBaseUrl + EnvironmentConfig::GetDynamicEnvironmentPath() +
                              "VersionConfig.xml");
}
std::string AddNoCacheQueryParam(String url) { return AddNoCacheQueryParam(url, Random::Range(0, 1073741823)); }
std::string AddNoCacheQueryParam(String url, int value) {
  // Keeps an existing query intact: "a?b=1" with the value 5 becomes "a?b=1&noCache=5", while "a"
  // becomes "a?noCache=5".
  const char* separator = url.find('?') == url.npos ? "?" : "&";
  return url + separator + "noCache=" + std::to_string(value);
}

// The shop

std::string GetZazUrazUrl(String name) { return GetMediaUrl(Media::zazUrazUrlPrefix + name); }
// "x.gif" is requested as "Zazuraz/x.png" from the tablet media server. Other names keep their
// ending and use the shop's prefix on the media server.
std::string GetZazUrazLogoUrl(String name) {
  return name.ends_with(".gif") ? GetTabletMediaUrl("Zazuraz/" + ReplaceAll(name, ".gif", ".png"))
                                : GetZazUrazUrl(name);
}
std::string GetPromotionUrl(String folder, String image) {
  return GetMediaUrl(std::string(Media::promotionsUrlPrefix) + "/" + folder + "/" + image + ".jpg");
}
std::string GetPromoUrl(String name) { return Servers().promoBaseUrl() + name; }
std::string GetPromoBundleImageUrl(String name) { return GetTabletMediaUrl("assets/images/jex/promobundles/" + name); }
std::string GetStaticBundleImageUrl(String name) { return GetPromoBundleImageUrl(name + ".png"); }
// Callers pass the name in lower case with its ending: "Gold" gives
// "generic_bundle_box_gold_large.jpg" for the normal image and "generic_bundle_box_gold.png" for
// the transparent one.
static std::string GearPackUrl(String name) { return GetZazUrazUrl("gear/packs/generic_bundle_box_" + name); }
std::string GetSponsorBundleImageUrl(String name) { return GearPackUrl(ToLower(name) + "_large.jpg"); }
std::string GetTransparentSponsorBundleImageUrl(String name) { return GearPackUrl(ToLower(name) + ".png"); }
static std::string WearableUrl(String name) { return GetTabletMediaUrl("assets/images/jex/wearables/" + name); }
std::string GetSmallWearableImageUrl(String name) { return WearableUrl(name + "_sml.png"); }
std::string GetLargeWearableImageUrl(String name) { return WearableUrl(name + "_lrg.png"); }
std::string GetPremierMembershipImageUrl(String name) { return GetMediaUrl(Media::equipmentPrefx + name + ".png"); }

// Players and their clubs

std::string GetAvatarImageUrl(String name, bool isCustom) {
  // Checked before `isCustom`, so a player without an avatar gets the guest image in either case.
  if (name.empty()) return GetMediaUrl(std::string(Media::avatarImageUrlPrefix) + "avatar_guest.png");
  // Stock avatars are recognized by a part of their name in any case. A new family of stock images
  // must be added here, or its names go to the custom image server.
  const bool isStock = ContainsIgnoringCase(name, "avatar_guest") || ContainsIgnoringCase(name, "signup_avatar") ||
                       ContainsIgnoringCase(name, "JEX_AVATAR_");
  // `isCustom` wins over the name: even "avatar_guest_2.png" is taken from the custom image server
  // if it is set.
  if (isCustom || !isStock) return Servers().customImageUrlPrefix() + name;
  return GetMediaUrl(Media::avatarImageUrlPrefix + name);
}
std::string GetProfileImageUrl(String userId) {
  const EnvironmentConfig& config = EnvironmentConfig::Instance();
  return "https://" + config.zuzuApi.hostname + "/" + config.GetVersionNumber() + "/images/user/" + userId + "/avatar";
}
std::string GetCountryFlagUrl(String name) { return GetMediaUrl(Media::flagUrlPrefix + name); }
std::string GetCountryClubImageUrl(String name) { return GetMediaUrl(Media::countryClubImageUrlPrefix + name); }
std::string GetCountryClubHeaderUrl(String name) { return GetMediaUrl(Media::countryClubHeaderUrlPrefix + name); }
std::string GetCountryClubLogoUrl(String name, bool isCustom) {
  return isCustom ? Servers().customImageUrlPrefix() + name : GetCountryClubImageUrl(name);
}
std::string GetCommunitySiteUrl(String path, bool isSecure) {
  return (isSecure ? "https://" : "http://") + EnvironmentConfig::Instance().communitySite.hostname + "/" + path;
}

// Games and events

std::string GetPrizeUrl(String name) { return GetMediaUrl(Media::prizeUrlPrefix + name); }
std::string GetClashUrl(String name) { return Servers().clashBaseUrl() + name; }
std::string GetShootoutsImageUrl(String name) { return GetTabletMediaUrl(Media::shootoutsUrlPrefix + name); }
std::string GetGameLoaderUrl(String name) { return GetTabletMediaUrl(Media::gameLoaderUrlPrefix + name); }
std::string GetInGameAdUrl(String name) { return GetTabletMediaUrl(Media::inGameAdUrlPrefix + name); }

// GIF files can't be decoded; the tablet media server has a readable image at the same path.
static std::string PlainAssetUrl(String path) {
  return path.ends_with(".gif") ? GetTabletMediaUrl(path) : GetMediaUrl(path);
}
std::string GetAssetUrl(String path, String classId) {
  if (path.empty()) {
    // Logged only if both parts are empty. An empty path with a class id gives an empty URL
    // without a message, so callers must expect one.
    if (classId.empty()) DebugUtils::LogError("CREATE DEFAULT IN PROJECT RESOURCES URL");
    return {};
  }
  // The .swf file name acts as a folder: "a/b.swf" with the class id "Hat" becomes
  // "a/b.swf/Hat.png".
  return path.ends_with(".swf") ? GetTabletMediaUrl(path + "/" + classId + ".png") : PlainAssetUrl(path);
}
std::string GetAssetUrl2(String path, String classId) {
  if (path.empty()) return {};
  if (!path.ends_with(".swf")) return PlainAssetUrl(path);
  // Here the class id is joined to the file name: "a/b.swf" with "Hat" becomes "a/b_Hat.png".
  return GetTabletMediaUrl(ReplaceAll(path, ".swf", "_") + classId + ".png");
}
std::string GetCustomCourseAssetUrl(String path, String classId) {
  if (path.empty()) return {};
  if (!path.ends_with(".swf")) return PlainAssetUrl(path);
  // Drops the leading slash and the file name but keeps the slash before it:
  // "/courses/x/CourseAssets.swf" with "Tree" becomes "courses/x/Tree.png".
  const std::string folder = ReplaceAll(ReplaceAll(path, "/courses", "courses"), "CourseAssets.swf", "");
  return GetTabletMediaUrl(folder + classId + ".png");
}
}  // namespace MediaProvider
