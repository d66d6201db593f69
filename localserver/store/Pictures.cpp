#include "store/Pictures.h"

#include "Media.h"
#include "common/Text.h"
#include "common/Xml.h"
#include "world/Prepared.h"

namespace localserver {

namespace {

constexpr int kUploadsADay = 5;
constexpr std::size_t kLargestPicture = 1 << 20;
constexpr std::string_view kUploadFolder = "/store/upload/";

bool IsPng(const std::string& bytes) { return bytes.starts_with("\x89PNG"); }
bool IsPicture(const std::string& bytes) {
  return bytes.size() <= kLargestPicture && (IsPng(bytes) || bytes.starts_with("\xFF\xD8"));
}

// A new picture gets a new name, so that caches don't show the old one.
std::string NameOf(const std::string& owner, const std::string& picture) {
  return owner + "-" + Digest(picture).substr(0, 12) + (IsPng(picture) ? ".png" : ".jpg");
}
std::string PictureNameOf(const Player& player) { return NameOf(std::to_string(player.csUserId), player.picture); }

// A portrait with the sex and the skin of the player's figure, in one of three outfits.
std::string DrawnPortraitOf(const Player& player) {
  const auto profile = player.profile.first_child();
  const std::string skin = profile.child("PlayerModel").attribute("SkinToneCode").value();
  if (skin.size() != 6 || skin < "skin_1" || skin > "skin_6")
    return "/media/assets/community/images/jex/avatar_guest.png";
  const std::string sex = profile.attribute("AvatarGender").value() == std::string_view("f") ? "f" : "m";
  return "/media/portraits/" + sex + skin.back() + "-" + std::to_string(player.csUserId % 3) + ".png";
}

bool HasOwnLogo(const pugi::xml_node& club) { return club.attribute("ownLogo").as_bool(); }

Reply AsReply(const std::string& picture) {
  return {.body = picture, .type = IsPng(picture) ? "image/png" : "image/jpeg"};
}

// The player's uploads today, including this one.
int CountUpload(const StoreCall& call) {
  const auto uploads = Kept(call.world, *call.player, "Uploads");
  const std::string today = WriteDate(UtcMilliseconds()).substr(0, 10);
  const int count = 1 + (uploads.attribute("Day").value() == today ? uploads.attribute("Count").as_int() : 0);
  Set(uploads, "Day", today);
  Set(uploads, "Count", count);
  return count;
}

// Returns the picture's name, or an empty string if it is rejected.
std::string Review(const StoreCall& call, const std::string& owner, Reply& reply) {
  const bool isOverLimit = CountUpload(call) > kUploadsADay;
  const std::string name = !isOverLimit && IsPicture(call.upload) ? NameOf(owner, call.upload) : "";
  pugi::xml_document document;
  auto verdict = document.append_child("GoogleSafeSearchResponse");
  if (!name.empty()) AddText(verdict, "ImagePath", name);
  AddText(verdict, "Result", name.empty() ? "Rejected" : "Accepted");
  AddText(verdict, "IsOverLimit", isOverLimit ? "true" : "false");
  reply.body = ToText(document);
  return name;
}

}  // namespace

void UploadPicture(StoreCall& call, Reply& reply) {
  const bool isAccepted = !Review(call, std::to_string(call.player->csUserId), reply).empty();
  if (isAccepted) call.player->picture = call.upload;
}

std::string TakeClubPicture(StoreCall& call, const pugi::xml_node& club, Reply& reply) {
  std::string name = Review(call, std::string("club") + club.attribute("id").value(), reply);
  if (!name.empty()) {
    if (HasOwnLogo(club)) call.world.clubPictures.erase(club.attribute("logo").value());
    call.world.clubPictures[name] = call.upload;
  }
  return name;
}

std::optional<Reply> FindUploadedPicture(const World& world, const std::string& path) {
  if (!path.starts_with(kUploadFolder)) return std::nullopt;
  const std::string name = path.substr(kUploadFolder.size());
  if (const auto picture = world.clubPictures.find(name); picture != world.clubPictures.end()) {
    return AsReply(picture->second);
  }
  for (const Player* player : world.Everybody()) {
    if (!player->picture.empty() && name == PictureNameOf(*player)) return AsReply(player->picture);
  }
  return std::nullopt;
}

std::string LogoAddressOf(const World& world, const pugi::xml_node& club) {
  const std::string logo = club.attribute("logo").value();
  if (logo.empty()) return "";
  return world.address +
         (HasOwnLogo(club) ? std::string(kUploadFolder) : "/media/assets/community/images/jex/clubs/customize/") + logo;
}

std::string PictureAddressOf(const World& world, const Player& player) {
  if (player.picture.empty()) return world.address + DrawnPortraitOf(player);
  return world.address + std::string(kUploadFolder) + PictureNameOf(player);
}

bool IsPortraitPath(const std::string& path) {
  const auto steps = Split(path.substr(1), '/');
  return steps.size() == 5 && steps[1] == "images" && steps[2] == "user" && steps[4] == "avatar";
}

Reply PortraitAt(World& world, const Media& media, const std::string& path) {
  const Player* player = world.FindByName(Split(path.substr(1), '/')[3]);
  if (!player) return StatusReply(404, "no such player");
  return player->picture.empty() ? media.Answer(DrawnPortraitOf(*player)) : AsReply(player->picture);
}

}  // namespace localserver
