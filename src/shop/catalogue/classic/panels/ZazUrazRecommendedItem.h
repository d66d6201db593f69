#pragma once
#include "data/images/GUIStreamedTexture.h"
#include "shop/catalogue/classic/panels/ZazUrazRecommendedItemDetails.h"
#include "ui/widgets/TimerLabel.h"

class PanelTextureGenerator;
class RenderTarget;
class ScrollView;
class TextureWidget;

// The card of an item in every list of the classic store. It holds a picture of its price block only while it is in
// view, and fetches its other pictures when it first is.
class ZazUrazRecommendedItem final : public TemplateParts {
 public:
  static Ref<ZazUrazRecommendedItem> Create(GameObject* parent, std::shared_ptr<Item> item, std::size_t number);

  std::shared_ptr<Item> zazUrazItem;
  Event<void()> OnTimerExpired;  // of limited apparel: the store has new stock

  void RefreshGear();  // after its stock has changed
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
