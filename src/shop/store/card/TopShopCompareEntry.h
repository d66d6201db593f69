#pragma once
#include <memory>
#include <optional>

#include "engine/ui/Label.h"
#include "engine/ui/Sprite.h"
#include "engine/ui/TextureWidget.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/controls/ProgressBar.h"
#include "engine/ui/templates/TemplateParts.h"

struct Item;

// One statistic of one of the two items, with its lead over the other item.
class TopShopCompareRow final : public TemplateParts {
 public:
  void Set(float to);                                          // and writes it with one decimal
  void Set(std::optional<float> to, const std::string& text);  // a range or a word is not compared
  void CompareWith(const TopShopCompareRow& other);

 private:
  Part<Label> valueLabel{this, "valueLabel"};
  Part<GameObject> diffSection{this, "diffSection"};
  Part<Label> diffLabel{this, "diffLabel"};
  Part<ProgressBar> baseBar{this, "baseBar", Optional};
  Part<ProgressBar> surplusBar{this, "surplusBar", Optional};
  std::optional<float> value;
};

// One side of the comparison.
class TopShopItemCompare final : public TemplateParts {
 public:
  // A ball's distance and durability stand in the rows of a club's precision and forgiveness.
  enum Row { Distance, Precision, Forgiveness, Spin, MeterSpeed, Trajectory, RowCount };

  void Init(const std::shared_ptr<Item>& item);

  std::shared_ptr<Item> itemReference;
  Part<Button> purchaseButton{this, "purchaseButton"};
  PartList<TopShopCompareRow> rows{this, "rows"};

 private:
  void SetBallStats(const Item& ball);
  void SetClubStats(const Item& item);
  template <class Stats>
  void SetSharedClubStats(const Stats& stats);
  void Destroyed() override;

  Part<Label> itemNameLabel{this, "itemNameLabel"};
  Part<Label> itemCostLabel{this, "itemCostLabel"};
  Part<Label> itemLevelLabel{this, "itemLevelLabel"};
  Part<Sprite> costTypeSprite{this, "costTypeSprite"};
  PartList<Sprite> bgSprites{this, "bgSprites"};
  Part<TextureWidget> itemTexture{this, "itemTexture"};
};

// Two clubs or two balls side by side.
class TopShopCompareEntry final : public TemplateParts {
 public:
  void Init(const std::shared_ptr<Item>& first, const std::shared_ptr<Item>& second);

  Part<TopShopItemCompare> leftSide{this, "leftSide"};
  Part<TopShopItemCompare> rightSide{this, "rightSide"};
  Part<Button> closeButton{this, "closeButton"};

 private:
  PartList<Label> rowTitles{this, "rowTitles"};
};
