#include "engine/ui/UiRoot.h"

#include "engine/object/ProcessWide.h"
#include "engine/ui/Screen.h"
#include "engine/ui/UiFrame.h"
#include "engine/ui/Widget.h"

static ProcessWide<std::vector<UiRoot*>> roots;

UiRoot* UiRoot::Create(std::string name, Scaling scaling, int size, int layer, GameObject* parent) {
  const auto object = GameObject::Create(std::move(name), parent);
  object->layer = layer;
  object->Add<Widget>();
  object->Add<UiCamera>();
  return object->AddPrepared<UiRoot>([&](UiRoot& root) {
    root.scaling = scaling;
    (scaling == Scaling::FixedHeight ? root.manualHeight : root.manualWidth) = size;
  });
}
UiRoot* UiRoot::Above(const GameObject* object) { return object ? object->FindInParents<UiRoot>() : nullptr; }
const GameObject* UiRoot::ScreenOf(const GameObject* object) {
  while (object && object->Parent() && !object->Parent()->Find<UiRoot>()) object = object->Parent();
  return object;
}

// Rounds up, so that widgets that fill the root cover the whole screen.
static int Following(int fixed, int fixedPixels, int pixels) {
  return int((std::int64_t(fixed) * pixels + fixedPixels - 1) / fixedPixels);
}
int UiRoot::Width() const {
  if (scaling == Scaling::PixelPerfect) return Screen::Width();
  if (scaling == Scaling::FixedWidth) return manualWidth;
  return Following(manualHeight, Screen::Height(), Screen::Width());
}
int UiRoot::Height() const {
  if (scaling == Scaling::PixelPerfect) return Screen::Height();
  if (scaling == Scaling::FixedHeight) return manualHeight;
  return Following(manualWidth, Screen::Width(), Screen::Height());
}
float UiRoot::UnitsPerPixel() const {
  return scaling == Scaling::FixedWidth ? float(manualWidth) / float(Screen::Width())
                                        : float(Height()) / float(Screen::Height());
}

void UiRoot::Fit() {
  const float scale = 2 / (float(Screen::Height()) * UnitsPerPixel());
  gameObject->transform.SetLocalScale(Vector3(scale));
  if (auto* widget = gameObject->Find<Widget>()) widget->SetSize(Width(), Height());
}
void UiRoot::FitAll() {
  for (UiRoot* root : *roots) root->Fit();
}
void UiRoot::Created() {
  ConnectWidgets();
  roots->push_back(this);
  Fit();
}
void UiRoot::Destroyed() { std::erase(*roots, this); }
