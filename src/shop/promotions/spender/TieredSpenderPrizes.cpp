/*
 * Fills the templates that show a reward, from a bare picture to an entry with its quantity and
 * name. Both entries leave the picture to the image component, which clears what it showed before
 * and then picks between a packaged template and a downloaded image.
 */
#include "shop/promotions/spender/TieredSpenderPrizes.h"

#include "core/strings/StringTable.h"
#include "data/MediaProvider.h"
#include "data/images/ImageLoader.h"
#include "engine/data/Format.h"
#include "engine/ui/templates/Template.h"
#include "shop/equipment/EquipmentDefRepository.h"

void RemoveChildren(GameObject& object) {
  for (const auto& child : object.Children()) {
    // Destruction waits for the end of the frame, so without this the old children would show
    // beside new ones.
    child->SetActive(false);
    child->Destroy();
  }
}

// Types with a template in "DynamicEntries/Actions/".
static bool HasPackagedPicture(Reward::Type type) {
  using enum Reward::Type;
  return type == AddCredits || type == AddCoins || type == AddSpins || type == AddScratchers ||
         type == AddApparelPack || type == AddMysteryBox;
}

void TieredSpenderTierPrizeImageComponent::Init(const Reward& reward) {
  auto* texture = gameObject->Find<TextureWidget>();
  RemoveChildren(*gameObject);
  // A download still under way for an earlier reward must not land on the texture after this one
  // is set.
  ImageLoader::CancelAll(this);
  texture->SetTexture(nullptr);
  if (HasPackagedPicture(reward.type)) {
    Template::Open("DynamicEntries/Actions/" + ToText(reward.type), gameObject);
  } else if (const auto def = EquipmentDefRepository::Find(reward.code)) {
    ImageLoader::Load(this, MediaProvider::GetZazUrazUrl(def->zazUrazData.imageLarge), texture);
  }
}

void TieredSpenderTierPrizeEntryComponent::Init(const Reward& reward) {
  image->Init(reward);
  quantityLabel->SetText(ToText(reward.quantity, "N0") + "x");
  if (prizeNameLabel) prizeNameLabel->SetText(reward.GetDisplayName());
  if (glow) glow->PlayForward();
}

void TieredSpenderHomeExpandedPrizeEntry::Init(const Reward& reward, const std::string& tierName, int prizeNumber) {
  // A single item goes without its number: quantity 2 gives "2 x " before the name, quantity 1 the
  // name alone.
  itemLabel->SetText((reward.quantity >= 2 ? ToText(reward.quantity, "N0") + " x " : "") + reward.GetDisplayName());
  tierLabel->SetText(Format("{0} {1} {2}:", {tierName, StringTable::GetString("Generic.prize"), prizeNumber}));
  image->Init(reward);
  // Prize 3 appends "_03". A second Init on the same entry would append again.
  gameObject->name += Format("_{0:D2}", {prizeNumber});
}
