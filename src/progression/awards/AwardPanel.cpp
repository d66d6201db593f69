/*
 * Shows the medal, name and level of one award and holds the caller until its time on screen is
 * over. ShowAward finds the definition, sets the texts, starts loading the picture twice, for the
 * medal and its reflection, and waits; Destroyed releases what was loaded.
 */
#include "progression/awards/AwardPanel.h"

#include "core/logging/DebugUtils.h"
#include "data/MediaProvider.h"
#include "data/images/ImageLoader.h"
#include "progression/awards/AwardDef.h"
#include "progression/awards/AwardLogic.h"

PANEL(CreateAwardPanel, AwardPanel, "AwardPanel", BaseWidth)

Routine AwardPanel::ShowAward(Award award) {
  const auto definition = AwardDefRepository::Find(award.awardId);
  // An unknown id ends the routine without the wait, so the caller goes straight on.
  if (!definition) co_return DebugUtils::LogError("No AwardDef found for award with id " + award.awardId);
  awardName->SetText(AwardLogic::GetAwardName(definition->id) + " " + StringTable::GetString("award"));
  awardNameEcho->SetText(awardName->Text());
  awardColorMessage->SetText(StringTable::GetString("awardText") +
                             ToUpper(StringTable::GetString("AwardLevel." + NameOf(award.awardLevel))));

  const std::string url = MediaProvider::GetMediaUrl(definition->GetLargeIconUrl(award.awardLevel));
  ImageLoader::Load(this, url, streamedImage, ImageLoader::PixelPerfect | ImageLoader::SetActive);
  ImageLoader::Load(this, url, streamedImageReflection, ImageLoader::PixelPerfect | ImageLoader::SetActive);
  // Remembered for the purge in Destroyed; one entry is enough, as both widgets use the same
  // address.
  loadedImageUrls.push_back(url);
  co_await Seconds(*secondsOnScreen);
}

void AwardPanel::Destroyed() {
  ImageLoader::Remove(this);
  ImageLoader::Purge(loadedImageUrls);
}
