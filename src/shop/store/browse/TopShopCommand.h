#pragma once
#include "menu/links/NotBuiltFeature.h"
#include "shop/StoreDeepLinks.h"

// The store.
class TopShopCommand final : public TypedBaseCommand<TopShopCommand> {
 public:
  enum class Result { None, CountryClub, DeepLink };

  static Ref<TopShopCommand> Create(BaseCommand* parent, const ZazUrazDeepLink& /*link*/) {
    return TypedBaseCommand::Create(parent);
  }
  static Ref<TopShopCommand> Create(BaseCommand* parent) { return TypedBaseCommand::Create(parent); }
  static Ref<TopShopCommand> Create(BaseCommand* parent, TopShopDeepLink tab);  // for the pending promotion

  Result result = Result::None;
  DeepLinkPtr resultLink;

 private:
  Routine RunInternal() override { return NotBuiltFeature(Ref<BaseCommand>(this), "the store"); }
};
