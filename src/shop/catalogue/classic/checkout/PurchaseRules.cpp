/*
 * Decides which option a flow page sells, in which currency, and at what price. The price
 * functions choose a checkout aisle from the page, then ask the ShopOption built from the item and
 * its chosen option. Nothing is stored, so equal arguments give the same option on the page and at
 * payment.
 */
#include "shop/catalogue/classic/checkout/PurchaseRules.h"

#include <charconv>
#include <limits>

#include "engine/data/Text.h"
#include "shop/catalogue/Item.h"
#include "shop/catalogue/ShopOption.h"
#include "shop/catalogue/ZazUrazLogic.h"

namespace PurchaseRules {
bool IsLevelUpGift(const ItemWrapper& wanted, FlowPage page) {
  return page == FlowPage::Gifting && ZazUrazLogic::IsSnack(wanted.item.get(), SnackType::LevelUp);
}

const ItemGroupItem* FindChosenOption(const ItemWrapper& wanted, FlowPage page) {
  const auto& options = wanted.itemGroupItems;
  if (options.empty() || IsLevelUpGift(wanted, page)) return nullptr;
  const ItemType type = wanted.item->itemType;
  const bool isSoldByOption = type == ItemType::Ball || type == ItemType::Snack || type == ItemType::Bag;
  // Balls, snacks and bags take the first option, which counts as the chosen one. Other types need
  // exactly one option: a club with three gives null, and the item itself is priced.
  return isSoldByOption || options.size() == 1 ? &options.front() : nullptr;
}

ItemCurrency CurrencyOf(FlowPage page) {
  return page == FlowPage::CoinRental ? ItemCurrency::Coins : ItemCurrency::Credits;
}

ItemRentalDuration RentalDurationOf(FlowPage page) {
  return page == FlowPage::CoinRental ? ItemRentalDuration::Day7 : ItemRentalDuration::Day1;
}

static std::int32_t PriceIn(CheckoutAisle aisle, const ItemWrapper& wanted, FlowPage page) {
  const bool isRental = page == FlowPage::Rental || page == FlowPage::CoinRental;
  // Rental pages override the aisle that the caller passed, so regular and payable price are the
  // same there.
  return ShopOption::Of(wanted, FindChosenOption(wanted, page)).PriceIn(isRental ? CheckoutAisle::Rent : aisle);
}
std::int32_t RegularPrice(const ItemWrapper& wanted, FlowPage page) {
  return PriceIn(CheckoutAisle::Gift, wanted, page);
}
std::int32_t PriceToPay(const ItemWrapper& wanted, FlowPage page) {
  // Only the Purchase page uses the Purchase aisle, where a lower price can apply; a gift costs
  // the regular price.
  return PriceIn(page == FlowPage::Purchase ? CheckoutAisle::Purchase : CheckoutAisle::Gift, wanted, page);
}
std::int32_t LeastPrice(const ItemWrapper& wanted, FlowPage page) {
  const auto aisle = page == FlowPage::Purchase ? CheckoutAisle::Purchase : CheckoutAisle::Gift;
  return ShopOption::Of(wanted, FindChosenOption(wanted, page)).LeastPriceIn(aisle);
}

std::optional<std::int32_t> ReadPackCount(std::string_view text, std::int32_t packPrice) {
  text = Trim(text);
  if (text.empty()) return 1;
  std::int32_t count = 0;
  const auto [end, error] = std::from_chars(text.begin(), text.end(), count);
  // The whole text must be a number, so "3x" fails on the leftover character, and "0" and "-2"
  // fail on the range.
  if (error != std::errc() || end != text.end() || count < 1) return std::nullopt;
  // Multiplies in 64 bits because Total() uses 32. At 300 per pack, 7158278 packs still fit, and
  // one more is refused.
  if (std::int64_t(count) * packPrice > std::numeric_limits<std::int32_t>::max()) return std::nullopt;
  return count;
}
}  // namespace PurchaseRules
