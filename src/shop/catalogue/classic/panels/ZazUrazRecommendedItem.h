#pragma once
#include "data/images/GUIStreamedTexture.h"
#include "shop/catalogue/classic/panels/ZazUrazRecommendedItemDetails.h"
#include "ui/widgets/TimerLabel.h"

class PanelTextureGenerator;
class RenderTarget;
class ScrollView;
class TextureWidget;

// An item's card in the lists of the classic store. Loads its pictures when it scrolls into view, and returns the
// texture of its price block when it leaves.
class ZazUrazRecommendedItem final : public TemplateParts {
 public:
  static Ref<ZazUrazRecommendedItem> Create(GameObject* parent, std::shared_ptr<Item> item, std::size_t number);

  std::shared_ptr<Item> zazUrazItem;
  Event<void()> OnTimerExpired;  // only for limited apparel: new stock is available

  void RefreshGear();  // call when the stock has changed
  void RefreshImage();
  void SetHighlight(bool isOn);

 private:
  void Init(std::shared_ptr<Item> item);
  void Update() override;
  void Destroyed() override;
  bool IsInView() const;
  void SetGearDetails();
  void LoadImages();
  void ReturnTexture();

  Part<TextureWidget> renderedItem{this, "renderedItem"};
  Part<TextureWidget> brandName{this, "brandName"};
  Part<GUIStreamedTexture> itemPhoto{this, "itemPhoto"};
  Part<GameObject> highlight{this, "highlight"};
  Part<GameObject> priceTagHighlight{this, "priceTagHighlight"};
  Part<GameObject> apparelOverlaySection{this, "apparelOverlaySection"};
  Part<GameObject> apparelOverlayCountSection{this, "apparelOverlayCountSection"};
  Part<GameObject> rarityEntryLocator{this, "rarityEntryLocator"};
  Part<Label> itemsLeftCount{this, "itemsLeftCount"};
  Part<TimerLabel> itemTimer{this, "itemTimer"};

  Weak<ScrollView> parentPanel;
  Weak<PanelTextureGenerator> textureGenerator;
  Ref<RenderTarget> priceBlock;
  bool started = false;
};
