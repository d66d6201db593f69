#pragma once
#include "data/images/GUIStreamedTexture.h"
#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/scrolling/ScrollView.h"
#include "shop/equipment/sellback/SellBackData.h"
#include "ui/BasePanel.h"

class ClickListener;

// A club with its selling price. Equipped clubs can't be sold.
class SellBackEntry final : public TemplateParts {
 public:
  void Init(const SellBackData& data);

  SellBackData club;
  Part<Button> sellButton{this, "sellButton"};

 private:
  void Destroyed() override;

  Part<GameObject> equipParent{this, "equipParent"};
  Part<GUIStreamedTexture> itemTexture{this, "itemTexture"};
  Part<Label> nameLabel{this, "nameLabel"}, priceLabel{this, "priceLabel"};
};

// The title of a category above its clubs.
struct SellBackHeaderGrid final : TemplateParts {
  void HideGrid() { heading->SetAlpha(0); }

  Part<Widget> heading{this, "heading"};
  Part<Label> titleLabel{this, "titleLabel"};
  Part<GameObject> itemsGrid{this, "itemsGrid"};
};

// Lists the clubs that the store buys back, by category, the most expensive first.
class SellBackPanel final : public BasePanel {
 public:
  void Init(const std::vector<SellableItem>& items);
  Ref<ClickListener> CreateClickListener() const;

 private:
  SellBackHeaderGrid& AddHeader(const std::string& name);
  void AddEntries(const SellBackHeaderGrid& header, std::vector<SellBackData> clubs);

  Part<SellBackEntry> sellBackEntryPrefab{this, "sellBackEntryPrefab"};
  Part<SellBackHeaderGrid> sellBackGridEntryPrefab{this, "sellBackGridEntryPrefab"};
  Part<GameObject> nothingToSellParent{this, "nothingToSellParent"}, gridParent{this, "gridParent"};
  Part<ScrollView> scrollGridView{this, "scrollGridView"};
  std::vector<Ref<SellBackEntry>> entries;
  std::vector<Ref<SellBackHeaderGrid>> gridList;
};

Ref<SellBackPanel> CreateSellBackPanel();
