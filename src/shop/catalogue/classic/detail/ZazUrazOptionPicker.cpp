/*
 * Shows the options of an item as a grid of entries and lets a coroutine wait for the player's
 * choice. Pick fills the grid, scales the panel up, waits for a press, and scales it down again
 * before it returns the index. It leaves the panel in place, so the caller has to destroy it.
 */
#include "shop/catalogue/classic/detail/ZazUrazOptionPicker.h"

#include <algorithm>

#include "core/strings/StringTable.h"
#include "data/MediaProvider.h"
#include "data/images/ImageLoader.h"
#include "engine/data/Format.h"
#include "engine/data/Text.h"
#include "engine/ui/motion/Tweens.h"
#include "shop/catalogue/Item.h"
#include "shop/catalogue/ZazUrazLogic.h"
#include "shop/gear/PowerUpLogic.h"
#include "ui/ClickListener.h"

PANEL(CreateZazUrazOptionPicker, ZazUrazOptionPicker, "ClassicStore/ZazUrazOptionPicker", BaseWidth)

// Returns an empty string if the option has no picture.
static std::string PictureOfOption(const ItemGroupItem& option, ZazUrazOptionKind kind) {
  if (!option.item) return {};
  if (kind == ZazUrazOptionKind::Color) return option.item->imageSmall;
  // Apart from colours, only ball effects have a picture. It is found through the effect whose
  // code is the item's name.
  if (!ZazUrazLogic::IsSnack(option.item.get(), SnackType::ZuzuBallEffects)) return {};
  const auto effect = PowerUpLogic::BallEffectForCode(option.item->name);
  return effect ? effect->zazUrazData.imageSmall : "";
}

static bool IsCheaperOption(const ItemGroupItem& a, const ItemGroupItem& b) {
  // An option at 500 comes before one at 900 whatever their `sortOrder`, which only settles equal
  // prices. The name settles what is still equal, and an option without an item counts as having
  // an empty one.
  if (a.price != b.price) return a.price < b.price;
  if (a.sortOrder != b.sortOrder) return a.sortOrder < b.sortOrder;
  return IsBefore(a.item ? a.item->name : "", b.item ? b.item->name : "");
}

void ZazUrazOptionEntry::Init(const ItemGroupItem& option, ZazUrazOptionKind kind) {
  optionName->SetText(option.itemGroupKey);
  // A price of 500 reads "(500CR)" for a colour and "(500 CR)" for other options.
  price->SetText(Format(kind == ZazUrazOptionKind::Color ? "({0}CR)" : "({0} CR)", {ToText(option.price, "N0")}));
  const std::string image = PictureOfOption(option, kind);
  picture->gameObject->SetActive(!image.empty());
  if (!image.empty()) ImageLoader::Load(this, MediaProvider::GetZazUrazUrl(image), picture);
}

// Pairs with the Load in Init, which is registered under this entry.
void ZazUrazOptionEntry::Destroyed() { ImageLoader::Remove(this); }

RoutineOf<std::optional<std::size_t>> ZazUrazOptionPicker::Pick(std::shared_ptr<ItemWrapper> wrapper,
                                                                ZazUrazOptionKind kind) {
  const auto clicks = New<ClickListener>();
  // A reference into the caller's wrapper, so the sorting below also changes the list that the
  // caller will index.
  auto& options = wrapper->itemGroupItems;
  if (kind == ZazUrazOptionKind::Color) {
    header->SetText(StringTable::GetString("zazUraz.selectcolor"));
    // The only button without an entry, which is how a press on it comes to mean cancelling. It
    // isn't attached for other kinds, so they need a real choice.
    clicks->Attach(dummyButton);
  } else {
    header->SetText(ZazUrazLogic::GetSnackZazUrazText(wrapper.get()));
    // Has to come before the entries are made, as each one stores its position in the sorted list.
    std::ranges::sort(options, IsCheaperOption);
  }
  for (std::size_t i = 0; i < options.size(); ++i) {
    const auto entry = Instantiate(selectionEntry, gridParent);
    entry->gameObject->name = "Option_" + std::to_string(i);
    entry->index = i;
    entry->Init(options[i], kind);
    clicks->Attach(entry->gameObject->Find<Button>());
  }
  // Starts at a tenth of the size, from which the next line grows it to full size.
  tweenObject->transform.SetLocalScale(Vector3(0.1F));
  co_await Scale(1, Ease::CubicOut);

  co_await clicks;
  // Null if the dummy button was pressed, and the result is then empty.
  const auto* entry = clicks->Pop()->Find<ZazUrazOptionEntry>();
  const auto choice = entry ? std::optional(entry->index) : std::nullopt;
  if (entry) entry->highlight->SetActive(true);
  // The caller gets the choice only after this animation has ended, so the highlight remains
  // visible while the panel shrinks.
  co_await Scale(0.1F, Ease::CubicIn);
  co_return choice;
}

Routine ZazUrazOptionPicker::Scale(float to, Ease ease) {
  // Each call lasts for both together, 0.25 + 0.5 = 0.75, because it returns only when the tween
  // has switched itself off.
  constexpr float delay = 0.25F, duration = 0.5F;
  const Ref<TweenScale> tween(PartOf<TweenScale>(tweenObject));
  tween->delay = delay;
  tween->ease = ease;
  TweenScale::Begin(tweenObject, duration, Vector3(to));
  while (tween->IsEnabled()) co_await NextFrame();
}
