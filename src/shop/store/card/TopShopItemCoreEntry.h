/*
 * Offers the picture part of an item's card as two templates: the large view, and the thumbnail it
 * creates for each further picture. The large view owns its thumbnails and gathers their toggles
 * in one click listener, which the surrounding card adds to its own. A tap does nothing by itself:
 * whoever receives the click must pass the thumbnail to ChangeVariation.
 */
#pragma once
#include <memory>

#include "engine/ui/Label.h"
#include "engine/ui/Sprite.h"
#include "engine/ui/TextureWidget.h"
#include "engine/ui/controls/Toggle.h"
#include "engine/ui/templates/TemplateParts.h"
#include "ui/ClickListener.h"

class TopShopBrandEntry;
class TopShopTimerEntry;
struct Item;

// A thumbnail of an item; a tap shows it as the large picture. The toggle must be on the same object.
class TopShopItemVariationsEntry final : public TemplateParts {
 public:
  static constexpr const char* templateName = "DynamicEntries/Topshop/TopShopItemVariationsEntry";

  // Differs from InitApparel just in taking a name where that takes a url.
  void InitWithIcon(const std::shared_ptr<Item>& item, const std::string& picture);  // for MediaProvider::GetZazUrazUrl
  void InitApparel(const std::shared_ptr<Item>& item, const std::string& url);
  // Loads no icon, unlike the two above; the section for the effect is shown instead.
  void InitBallEffect(const std::shared_ptr<Item>& item, const std::string& url);
  void InitAsBoostItem(const std::shared_ptr<Item>& item, const std::string& url);
  void InitAsBack(const std::shared_ptr<Item>& item);
  void InitAsNext(const std::shared_ptr<Item>& item);

  // Public, because the large view attaches it to the listener and switches the first one on.
  Part<Toggle> toggle{this, "toggle"};
  std::shared_ptr<Item> itemVariation;
  // The address that ChangeVariation loads as the large picture, and from which it also tells the
  // gender.
  std::string variationUrl;

 private:
  void Show(const std::shared_ptr<Item>& item, const std::string& url, const GameObject* section);
  void Destroyed() override;

  Part<GameObject> ballEffectSection{this, "ballEffectSection"};
  Part<GameObject> boostItemSection{this, "boostItemSection"};
  Part<GameObject> backSymbol{this, "backSymbol"};
  Part<GameObject> nextSymbol{this, "nextSymbol"};
  Part<Label> durationTime{this, "durationTime"};
  Part<Label> durationPeriod{this, "durationPeriod"};
  Part<TextureWidget> icon{this, "icon"};
};

// An item's large picture, with its brand, its stock and a row of further views.
class TopShopItemCoreEntry final : public TemplateParts {
 public:
  static constexpr const char* templateName = "DynamicEntries/Topshop/TopShopItemCoreEntry";  // fills its parent

  void Init(const std::shared_ptr<Item>& item) { InitItem(item); }
  void InitItem(const std::shared_ptr<Item>& item);
  // Leaves the row empty. Follow it with CreateItemVariations when the views come from another
  // item, as InitItem does for the same one.
  void InitWithoutVariations(const std::shared_ptr<Item>& item);
  void CreateItemVariations(const std::shared_ptr<Item>& item);
  // The row is built anew, so the choice returns to the first view.
  void RefreshVariations(const std::shared_ptr<Item>& item) { CreateItemVariations(item); }
  void ChangeVariation(const TopShopItemVariationsEntry& entry);
  void HideGender();
  // Hands out the same listener each time. Its toggles are exchanged whenever the row is rebuilt.
  Ref<ClickListener> CreateClickListener() const { return click; }  // of the views

 private:
  void SetTimer(const Item& item);
  void DeleteVariations();
  void LoadTexture(const std::string& url);
  void Destroyed() override;

  Part<GameObject> brandBannerLocator{this, "brandBannerLocator"};
  Part<GameObject> timerBarLocator{this, "timerBarLocator"};
  Part<GameObject> soldOutSection{this, "soldOutSection"};
  Part<GameObject> variationsGrid{this, "variationsGrid"};
  Part<Sprite> genderSprite{this, "genderSprite"};
  Part<TextureWidget> itemTexture{this, "itemTexture"};
  // The url last asked for, which may still be loading. It is set before the download starts.
  std::string shownUrl;
  // Null while the item shows no timer.
  Ref<TopShopTimerEntry> timerEntry;
  // Null until the first item, then kept for all later ones.
  Ref<TopShopBrandEntry> brandEntry;
  std::vector<Ref<TopShopItemVariationsEntry>> allVariations;
  // Holds the toggles of allVariations, so the two are emptied and filled together.
  const Ref<ClickListener> click = New<ClickListener>();
};
