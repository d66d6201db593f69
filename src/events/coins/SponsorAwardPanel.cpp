/*
 * Shows two lines of text and up to two pictures, and records when the panel's animation has
 * ended.
 */
#include "events/coins/SponsorAwardPanel.h"

#include "data/images/ImageLoader.h"
#include "engine/data/Text.h"

PANEL(CreateSponsorAwardPanel, SponsorAwardPanel, "SponsorAwardPanel", FixedSize)

void SponsorAwardPanel::SetLabels(const std::string& text, const std::string& secondLine) {
  // New texts start a new wait, so an earlier animation's end doesn't count for them.
  animationComplete = false;
  label->SetText(ToUpper(text));
  subTitleLabel->SetText(ToUpper(secondLine));
}

void SponsorAwardPanel::SetSprites(const std::string& logoUrl, const std::string& pictureUrl) {
  ImageLoader::Load(this, logoUrl, texture1);
  // Without a second picture the widget is hidden, and nothing is loaded.
  texture2->gameObject->SetActive(!pictureUrl.empty());
  if (!pictureUrl.empty()) ImageLoader::Load(this, pictureUrl, texture2);
}

void SponsorAwardPanel::OnMessage(std::string_view message, const std::any& /*argument*/) {
  if (message == "OnAnimationComplete") animationComplete = true;
}
