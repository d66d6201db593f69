/*
 * Lets callers launch the page of an item as a command, though running it only hands over to the
 * NotBuiltFeature routine; the factory takes a wrapper and two flags but creates the command from
 * the parent alone.
 */
#pragma once
#include "menu/links/NotBuiltFeature.h"

struct ItemWrapper;

// The page of one item.
class TopShopDetailCardCommand final : public TypedBaseCommand<TopShopDetailCardCommand> {
 public:
  static Ref<TopShopDetailCardCommand> CreateFromGivenWrapper(BaseCommand* parent,
                                                              const std::shared_ptr<ItemWrapper>& /*wrapper*/,
                                                              bool /*allowAutoEquip*/, bool /*allowItemPaging*/) {
    return TypedBaseCommand::Create(parent);
  }

  bool showRecommendation = true;

 private:
  Routine RunInternal() override {
    return NotBuiltFeature(Ref<BaseCommand>(this), "store: the page of an item, which clears the item list as it ends");
  }
};
