/*
 * Fills one row of an item's review list with name, local date, text and avatar, and decodes the
 * review text from its percent-encoded form.
 */
#include "shop/catalogue/classic/detail/PlayerReview.h"

#include <charconv>

#include "core/text/DateTimeHelper.h"
#include "data/images/ImageLoader.h"
#include "engine/data/Text.h"
#include "engine/data/Utf8.h"
#include "shop/catalogue/ItemWrapper.h"

void PlayerReview::Init(const Review& shown) {
  playerName->SetText(shown.csUsername);
  reviewDate->SetText(DateTimeHelper::ShortDate(shown.createdOn.ToLocal()));
  review->SetText(DecodeString(shown.reviewText));
  if (!shown.avatarImageUrl.empty()) ImageLoader::Load(this, shown.avatarImageUrl, playerProfilePic);
}

void PlayerReview::Destroyed() { ImageLoader::Remove(this); }

// Each piece after the first followed a "%", so its first two characters count as a code if both
// are hex digits. The codes are decoded both ways: "caf%C3%A9" survives the UTF-8 round trip as
// bytes, while "caf%E9" doesn't and falls back to code points, giving "café".
std::string PlayerReview::DecodeString(std::string_view text) {
  const std::vector<std::string> pieces = Split(ReplaceAll(text, "+", " "), "%");
  std::string asBytes, asCodes;
  for (const std::string& piece : pieces) {
    unsigned char code = 0;
    const char* const afterCode = piece.data() + std::min<std::size_t>(piece.size(), 2);
    const bool isEscape = &piece != &pieces.front() && piece.size() >= 2 &&
                          std::from_chars(piece.data(), afterCode, code, 16).ptr == afterCode;
    asBytes += isEscape ? char(code) + piece.substr(2) : piece;
    asCodes += isEscape ? ToUtf8(char32_t(code)) + piece.substr(2) : piece;
  }
  const bool isUtf8 = ToUtf8(FromUtf8(asBytes)) == asBytes;
  return isUtf8 ? asBytes : asCodes;
}
