#pragma once
#include <string>

struct VersionManifest;

// URLs of files on the media servers. Names are used as they appear in definitions and replies, without escaping.
namespace MediaProvider {
VersionManifest& MediaVersionManifest();  // empty until the client's data is downloaded
VersionManifest& TabletVersionManifest();

std::string GetDefinitionPath(const std::string& path);  // adds the ending of packed files if this build uses them
std::string GetMediaUrl(const std::string& path);
std::string GetHDMediaUrl(const std::string& path);  // depends on the picture quality option
std::string GetTabletMediaUrl(const std::string& path);
std::string GetTabletMediaBundleUrl(const std::string& name);
std::string GetClientVersionUrl();                         // a small file that names the current client version
std::string AddNoCacheQueryParam(const std::string& url);  // bypasses caches
std::string AddNoCacheQueryParam(const std::string& url, int value);

// The shop
std::string GetZazUrazUrl(const std::string& name);
std::string GetZazUrazLogoUrl(const std::string& name);
std::string GetPromotionUrl(const std::string& folder, const std::string& image);
std::string GetPromoUrl(const std::string& name);
std::string GetPromoBundleImageUrl(const std::string& name);
std::string GetStaticBundleImageUrl(const std::string& name);
std::string GetSponsorBundleImageUrl(const std::string& name);
std::string GetTransparentSponsorBundleImageUrl(const std::string& name);
std::string GetSmallWearableImageUrl(const std::string& name);
std::string GetLargeWearableImageUrl(const std::string& name);
std::string GetPremierMembershipImageUrl(const std::string& name);

// Players and their clubs
std::string GetAvatarImageUrl(const std::string& name, bool isCustom = false);
std::string GetProfileImageUrl(const std::string& userId);
std::string GetCountryFlagUrl(const std::string& name);
std::string GetCountryClubImageUrl(const std::string& name);
std::string GetCountryClubHeaderUrl(const std::string& name);
std::string GetCountryClubLogoUrl(const std::string& name, bool isCustom);
std::string GetCommunitySiteUrl(const std::string& path, bool isSecure);

// Games and events
std::string GetPrizeUrl(const std::string& name);
std::string GetClashUrl(const std::string& name);
std::string GetShootoutsImageUrl(const std::string& name);
std::string GetGameLoaderUrl(const std::string& name);
std::string GetInGameAdUrl(const std::string& name);

// Definitions name images by a path and a class id; each function forms the file name differently.
std::string GetAssetUrl(const std::string& path, const std::string& classId);
std::string GetAssetUrl2(const std::string& path, const std::string& classId);
std::string GetCustomCourseAssetUrl(const std::string& path, const std::string& classId);
}  // namespace MediaProvider
