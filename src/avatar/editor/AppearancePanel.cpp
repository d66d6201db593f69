#include "avatar/editor/AppearancePanel.h"

#include "core/strings/StringTable.h"
#include "data/MediaProvider.h"
#include "data/images/ImageLoader.h"
#include "shop/catalogue/Item.h"

PANEL(CreateAppearancePanel, AppearancePanel, "AppearancePanel", FixedSize)

void AvatarEntry::Init(std::shared_ptr<const Item> avatar) {
  item = std::move(avatar);
  ImageLoader::Load(this, MediaProvider::GetZazUrazUrl(item->imageMedium), avatarTexture);
}
void AvatarEntry::Destroyed() { ImageLoader::Remove(this); }

void AppearancePanel::Init(const std::vector<std::shared_ptr<Item>>& avatarList) {
  CreateElements(avatarList);
  selectionPanel->centerChild->onCenter.Add(this, &AppearancePanel::SetAvatarName);
}

void AppearancePanel::CreateElements(const std::vector<std::shared_ptr<Item>>& avatarList) {
  for (const auto& tile : std::exchange(allItems, {})) tile->DestroyNow();
  for (const auto& avatar : avatarList) {
    allItems.push_back(Instantiate(avatarEntryPrefab, avatarGrid->gameObject));
    PartOf<AvatarEntry>(allItems.back())->Init(avatar);
  }
  avatarGrid->Reposition();
  if (allItems.empty()) return avatarNameLabel->SetText(StringTable::GetString("NoGear"));
  SetAvatarName(allItems.front());
  StartRoutine(CenterFirstTile());
}

// Otherwise the row would begin with the tile that the layout has put nearest to the middle.
Routine AppearancePanel::CenterFirstTile() {
  co_await NextFrame();
  co_await EndOfFrame();
  selectionPanel->centerChild->CenterOn(allItems.front());
}

void AppearancePanel::SetAvatarName(GameObject* tile) {
  currentAvatar = tile->Find<AvatarEntry>();
  avatarNameLabel->SetText(currentAvatar->item->name);
}
