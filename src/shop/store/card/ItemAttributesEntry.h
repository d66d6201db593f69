#pragma once
#include <memory>

#include "engine/ui/Label.h"
#include "engine/ui/controls/Toggle.h"
#include "engine/ui/templates/TemplateParts.h"

class ClickListener;
class TopShopClubLoftEntry;
struct Item;
struct TopShopData;

// An item's description, which a button lays over its statistics.
class ItemInfoOverlayEntry final : public TemplateParts {
 public:
  static constexpr const char* storeTemplate = "DynamicEntries/Topshop/TopShopItemInfoOverlayEntry";

  void Init(const std::string& info);
  void InitAndShow(const std::string& info, bool disableToggle);
  void SetText(const std::string& text);  // an empty text hides the overlay and its toggle
  void HideInfo();
  void DisableToggle() { toggle->gameObject->SetActive(false); }

 private:
  void Created() override;

  Part<Toggle> toggle{this, "toggle"};
  Part<GameObject> infoSection{this, "infoSection"};
  Part<Label> infoText{this, "infoText"};
};

// The statistics of one item on its card. Each kind of item has a class of its own, which overrides the `Init` that it
// needs. `infoTemplate` names the template of the description's overlay; an empty name makes none.
class ItemAttributesEntry : public TemplateParts {
 public:
  virtual void Init(const std::shared_ptr<TopShopData>& /*data*/, const std::shared_ptr<Item>& /*item*/,
                    const std::string& /*infoTemplate*/) {}
  virtual void Init(const std::shared_ptr<TopShopData>& /*data*/, const std::string& /*infoTemplate*/) {}
  virtual void Init(const std::shared_ptr<Item>& /*item*/, const std::string& /*infoTemplate*/) {}
  virtual void CreateStats(const std::shared_ptr<Item>& /*item*/) {}
  virtual void SetNewLoft(const TopShopClubLoftEntry& /*loftEntry*/) {}
  virtual Ref<ClickListener> CreateClickListener();
  virtual void SetComparisonOn() {}
  virtual void SetComparisonOff() {}

  void UpdateItem(const std::shared_ptr<Item>& item);  // `item` must be of the same kind

  std::shared_ptr<Item> loadedItem;
  Part<Toggle> comparisonToggle{this, "comparisonToggle", Optional};  // with what the player has equipped

 protected:
  void CreateItemInfo(const std::string& description, const std::string& infoTemplate);
  void CreateAndShowItemInfo(const std::string& description, const std::string& infoTemplate, bool disableToggle);

  void SetComparison(bool isPossible);  // impossible if the item itself is equipped
  void ShowComparisonToggle(bool show);
  void AttachComparisonToggle();
  void InitComparison();  // as the player left it on the last card
  void CheckComparedOn();

  std::shared_ptr<TopShopData> shopData;

 private:
  void OnComparisonToggle(Toggle* toggle);

  Part<GameObject> comparisonSection{this, "comparisonToggleSection", Optional};  // the toggle with its hint
  Ref<ItemInfoOverlayEntry> infoEntry;
};
