/*
 * Fills the panel of a coin room's prompt with texts looked up by their string ids and an image
 * loaded from the configured address.
 */
#include "events/coins/CoinRoomPostGamePanel.h"

#include "core/config/MobileConfigRepository.h"
#include "core/strings/StringTable.h"
#include "data/MediaProvider.h"
#include "data/images/ImageLoader.h"

PANEL(CreateCoinRoomPostGamePanel, CoinRoomPostGamePanel, "CoinRoomPostGamePanel", BaseWidth)

void CoinRoomPostGamePanel::Init(const MobileConfig::CoinRoomPostGamePrompt& prompt, bool canBeHidden) {
  using StringTable::GetExpandedString;
  titleLabel->SetText(GetExpandedString(prompt.titleTextStringId));
  bodyLabel->SetText(GetExpandedString(prompt.bodyTextStringId));
  buttonLabel->SetText(GetExpandedString(prompt.buttonTextStringId));
  // Without a disclaimer id the label is hidden and no string is looked up.
  disclaimerLabel->gameObject->SetActive(!prompt.disclaimerStringId.empty());
  if (!prompt.disclaimerStringId.empty()) disclaimerLabel->SetText(GetExpandedString(prompt.disclaimerStringId));
  // Reset even if the option is hidden, because the command reads the toggle in both cases when
  // the panel is left.
  dontShowAgainToggle->Set(false);
  dontShowAgain->SetActive(canBeHidden);
  ImageLoader::Load(this, MediaProvider::GetTabletMediaUrl(prompt.imageUrl), mainTexture);
}
