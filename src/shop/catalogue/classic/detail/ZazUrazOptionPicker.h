#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/TextureWidget.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/motion/Tween.h"
#include "ui/BasePanel.h"

struct ItemGroupItem;
struct ItemWrapper;

// The difference between an item's options. `Duration` also covers quantities and effects.
enum class ZazUrazOptionKind { Color, Duration };

class ZazUrazOptionEntry final : public TemplateParts {
 public:
  std::size_t index = 0;
  Part<GameObject> highlight{this, "highlight"};

  void Init(const ItemGroupItem& option, ZazUrazOptionKind kind);

 private:
  void Destroyed() override;

  Part<Label> optionName{this, "optionName"};
  Part<Label> price{this, "price"};
  Part<TextureWidget> picture{this, "picture"};
};

// Pops up with the options of an item, and closes when one is pressed.
class ZazUrazOptionPicker final : public BasePanel {
 public:
  // Returns the option's index in the wrapper, after sorting `Duration` options by price. Only a colour choice can be
  // cancelled.
  RoutineOf<std::optional<std::size_t>> Pick(std::shared_ptr<ItemWrapper> wrapper, ZazUrazOptionKind kind);

 private:
  Routine Scale(float to, Ease ease);

  Part<Label> header{this, "header"};
  Part<GameObject> tweenObject{this, "tweenObject"};
  Part<GameObject> gridParent{this, "gridParent"};
  Part<ZazUrazOptionEntry> selectionEntry{this, "selectionEntry"};
  Part<Button> dummyButton{this, "dummyButton"};
};

Ref<ZazUrazOptionPicker> CreateZazUrazOptionPicker();
