#include "store/Pictures.h"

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
    return Reply{.body = player->picture, .type = IsPng(player->picture) ? "image/png" : "image/jpeg"};
  }
  return std::nullopt;
}

std::string PictureAddressOf(const World& world, const Player& player) {
  return world.address + std::string(kUploadFolder) + PictureNameOf(player);
}
