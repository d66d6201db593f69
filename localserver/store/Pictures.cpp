#include "store/Pictures.h"

#include "Media.h"
#include "common/Text.h"
#include "common/Xml.h"
#include "world/Prepared.h"

namespace {

constexpr int kUploadsADay = 5;
constexpr std::size_t kLargestPicture = 1 << 20;
constexpr std::string_view kUploadFolder = "/store/upload/";

bool IsPng(const std::string& bytes) { return bytes.starts_with("\x89PNG"); }
bool IsPicture(const std::string& bytes) {
  return bytes.size() <= kLargestPicture && (IsPng(bytes) || bytes.starts_with("\xFF\xD8"));
}

// Another picture has another name, so that nobody shows the old one from a cache.
std::string PictureNameOf(const Player& player) {
  return std::to_string(player.csUserId) + "-" + Digest(player.picture).substr(0, 12) +
         (IsPng(player.picture) ? ".png" : ".jpg");
}

// A portrait with the sex and the skin of the player's figure, in one of three outfits.
std::string DrawnPortraitOf(const Player& player) {
  const auto profile = player.profile.first_child();
  const std::string skin = profile.child("PlayerModel").attribute("SkinToneCode").value();
  if (skin.size() != 6 || skin < "skin_1" || skin > "skin_6")
    return "/media/assets/community/images/jex/avatar_guest.png";
  const std::string sex = profile.attribute("AvatarGender").value() == std::string_view("f") ? "f" : "m";
  return "/media/portraits/" + sex + skin.back() + "-" + std::to_string(player.csUserId % 3) + ".png";
}

Reply UploadedPictureOf(const Player& player) {
  return {.body = player.picture, .type = IsPng(player.picture) ? "image/png" : "image/jpeg"};
}

// How many there are today, with this one.
int CountUpload(const StoreCall& call) {
  const auto uploads = Kept(call.world, *call.player, "Uploads");
  const std::string today = WriteDate(UtcMilliseconds()).substr(0, 10);
  const int count = 1 + (uploads.attribute("Day").value() == today ? uploads.attribute("Count").as_int() : 0);
  Set(uploads, "Day", today);
  Set(uploads, "Count", count);
  return count;
}

}  // namespace

void UploadPicture(StoreCall& call, Reply& reply) {
  const bool isOverLimit = CountUpload(call) > kUploadsADay;
  const bool isAccepted = !isOverLimit && IsPicture(call.upload);
  pugi::xml_document document;
  auto verdict = document.append_child("GoogleSafeSearchResponse");
  if (isAccepted) {
    call.player->picture = call.upload;
    AddText(verdict, "ImagePath", PictureNameOf(*call.player));
  }
  AddText(verdict, "Result", isAccepted ? "Accepted" : "Rejected");
  AddText(verdict, "IsOverLimit", isOverLimit ? "true" : "false");
  reply.body = ToText(document);
}

std::optional<Reply> FindUploadedPicture(const World& world, const std::string& path) {
  if (!path.starts_with(kUploadFolder)) return std::nullopt;
  for (const Player* player : world.Everybody()) {
    if (player->picture.empty() || path.substr(kUploadFolder.size()) != PictureNameOf(*player)) continue;
    return UploadedPictureOf(*player);
  }
  return std::nullopt;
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
  return player->picture.empty() ? media.Answer(DrawnPortraitOf(*player)) : UploadedPictureOf(*player);
}
