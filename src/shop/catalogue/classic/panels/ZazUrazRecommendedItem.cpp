/*
 * Shows one catalogue item as a card with a photo, a brand logo and a price block that a generator
 * draws into a texture. After Create, Update takes a texture when the card comes into view and
 * gives it back when the card leaves. `priceBlock` is set only while the card holds a texture, and
 * the drawing steps rely on that. Limited apparel also shows its remaining stock, a timer and a
 * rarity badge.
 */
#include "shop/catalogue/classic/panels/ZazUrazRecommendedItem.h"

#include "avatar/wardrobe/entries/ApparelRarityEntry.h"
#include "data/images/ImageLoader.h"
#include "engine/draw/RenderTarget.h"
#include "engine/ui/TextureWidget.h"
#include "engine/ui/UiPanel.h"
#include "engine/ui/scrolling/ScrollView.h"
#include "engine/ui/templates/Template.h"
#include "shop/catalogue/Item.h"
#include "shop/catalogue/classic/ClassicStore.h"
#include "shop/gear/GearLogic.h"
#include "state/player/PlayerLogic.h"
#include "ui/PanelTextureGenerator.h"

Ref<ZazUrazRecommendedItem> ZazUrazRecommendedItem::Create(GameObject* parent, std::shared_ptr<Item> item,
                                                           std::size_t number) {
  const auto card = Instantiate<ZazUrazRecommendedItem>("DynamicEntries/ZazUraz/ZazUrazRecommendedItem", parent);
  card->gameObject->name = "ZazUrazRecommendedItem_" + std::to_string(number);
  card->Init(std::move(item));
  return card;
}

void ZazUrazRecommendedItem::Init(std::shared_ptr<Item> item) {
  zazUrazItem = std::move(item);
  textureGenerator = ZazUrazLogic::GetPanelTextureGenerator(ZazUrazRecommendedItemDetails::templateName);
  parentPanel = gameObject->FindInParents<ScrollView>();
  // A change of the inventory can change whether the item is owned, which the price block shows.
  PlayerLogic::CurrentPlayer()->onInventory.Add(this, &ZazUrazRecommendedItem::RefreshImage);
  SetGearDetails();
  if (!zazUrazItem->isLimitedApparelItem) return;
  itemTimer->onTimerComplete.Add(this, [this] { OnTimerExpired.Raise(); });
  if (const GearDef* gear = GearLogic::GearDefFor(zazUrazItem->pathName)) {
    Instantiate<ApparelRarityEntry>(ApparelRarityEntry::templateName, rarityEntryLocator)->Init(gear->itemRarity);
  }
}

void ZazUrazRecommendedItem::Destroyed() {
  // The card has to give its texture back before it goes, as `priceBlock` is what it returns it
  // by.
  ReturnTexture();
  ImageLoader::Remove(this);
}

void ZazUrazRecommendedItem::SetGearDetails() {
  apparelOverlaySection->SetActive(zazUrazItem->isLimitedApparelItem);
  apparelOverlayCountSection->SetActive(!GearLogic::IsSoldOutGear(*zazUrazItem));
  itemsLeftCount->SetText(std::to_string(zazUrazItem->itemsRemaining));
  // Runs again on each RefreshGear, so the timer follows a new refresh time.
  if (zazUrazItem->isLimitedApparelItem) itemTimer->InitAndStartTimer(zazUrazItem->utcNextRefreshTime);
}

void ZazUrazRecommendedItem::RefreshGear() {
  SetGearDetails();
  RefreshImage();
}

void ZazUrazRecommendedItem::SetHighlight(bool isOn) {
  highlight->SetActive(isOn);
  // The price tag lights up only on a selected card whose item is in stock and isn't a coin item.
  priceTagHighlight->SetActive(isOn && !zazUrazItem->IsCoinItem() && !GearLogic::IsSoldOutGear(*zazUrazItem));
}

// ---- The price block
void ZazUrazRecommendedItem::Update() {
  // The card isn't laid out yet in its first frame.
  if (!std::exchange(started, true) || !textureGenerator) return;
  if (!IsInView()) return ReturnTexture();
  // An empty `priceBlock` means that nothing has been loaded since the card came into view, so
  // this happens once per appearance and not in each frame.
  if (!priceBlock) LoadImages();
}

bool ZazUrazRecommendedItem::IsInView() const {
  // A card that isn't inside a scroll view always counts as visible.
  if (!parentPanel) return true;
  const Vector4 view = parentPanel->Panel()->FinalClipRegion();
  // Measured relative to the scroll view, so that it can be compared with the clip region.
  const Rect card = Widget::BoundsOf(gameObject, parentPanel->gameObject);
  // The clip region holds its centre in x and y and its size in z and w. Two rectangles overlap if
  // twice the distance between their centres is less than the sum of their sizes on both axes.
  // With a view 600 wide and a card 200 wide, centres 390 apart give 780 < 800, which is in view,
  // while 400 apart isn't.
  const Vector2 apart = glm::abs(card.Center() - Vector2(view.x, view.y)) * 2.0F;
  return apart.x < view.z + card.Size().x && apart.y < view.w + card.Size().y;
}

void ZazUrazRecommendedItem::LoadImages() {
  // Must be set before RefreshImage, which returns at once without a texture.
  priceBlock = textureGenerator->GetTexture();
  RefreshImage();
  if (!zazUrazItem->imageLarge.empty()) ImageLoader::Load(this, GearLogic::TextureUrl(*zazUrazItem), itemPhoto);
  if (zazUrazItem->brand) ImageLoader::Load(this, GearLogic::LogoUrl(*zazUrazItem), brandName);
}

void ZazUrazRecommendedItem::RefreshImage() {
  // A card out of view skips the redraw. It gets the current state when LoadImages runs again.
  if (!priceBlock || !textureGenerator) return;
  const ItemType type = zazUrazItem->itemType;
  // These types are passed on as not owned even if the player has some.
  const bool canBeBoughtAgain = type == ItemType::Ball || type == ItemType::Snack || type == ItemType::Bag;
  // The generator's object has to be filled with this item before each rendering, since the
  // texture is drawn from it.
  PartOf<ZazUrazRecommendedItemDetails>(textureGenerator->ObjectInstance())
      ->Init(*zazUrazItem, !canBeBoughtAgain && ClassicStore::IsOwned(*zazUrazItem));
  textureGenerator->RefreshTexture(priceBlock);

  // The price block fills only the upper left corner of its texture.
  const Vector2 share(float(renderedItem->Width()) / float(priceBlock->Width()),
                      float(renderedItem->Height()) / float(priceBlock->Height()));
  // The vertical axis points up, so the top of the texture is at 1. A widget of 128 by 64 in a
  // texture of 256 by 256 has shares of 0.5 and 0.25, and shows x from 0 to 0.5 and y from 0.75 to
  // 1.
  renderedItem->SetSource({{0, 1 - share.y}, {share.x, 1}});
  renderedItem->SetTexture(priceBlock);
}

void ZazUrazRecommendedItem::ReturnTexture() {
  // Update comes here in every frame while the card is out of view, so a repeated call must do
  // nothing.
  if (!priceBlock) return;
  if (textureGenerator) textureGenerator->RecycleTexture(priceBlock);
  // Forgetting the texture stops the card from returning it twice, and makes Update load a new one
  // when the card is back in view.
  priceBlock = nullptr;
  if (renderedItem) renderedItem->SetTexture(nullptr);
}
