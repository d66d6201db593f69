/*
 * Shows one selectable picture, either loaded by name or uploaded, and raises OnSelect with its
 * name when it becomes selected.
 */
#include "clubs/joining/pictures/CC_LogoEntry.h"

#include "data/MediaProvider.h"
#include "data/images/ImageLoader.h"
#include "engine/draw/Texture.h"

void CC_LogoEntry::Created() {
  selectButton->onClick.Add(this, [this](GameObject*) { OnSelectClick(); });
}

void CC_LogoEntry::Init(const std::string& name, bool header) {
  logoUrl = name;
  ImageLoader::Load(
      this, header ? MediaProvider::GetCountryClubHeaderUrl(name) : MediaProvider::GetCountryClubLogoUrl(name, false),
      texture);
}
void CC_LogoEntry::Init(Texture* uploaded) {
  // An uploaded picture has no name to load it by, so this marker is reported instead.
  logoUrl = custom;
  texture->SetTexture(uploaded);
}

void CC_LogoEntry::SetSelected() {
  isSelected = true;
  playTween->Play(true);
}
void CC_LogoEntry::Reset() {
  isSelected = false;
  playTween->Play(false);
}
void CC_LogoEntry::OnSelectClick() {
  if (isSelected) return;
  SetSelected();
  OnSelect.Raise(logoUrl);
}
void CC_LogoEntry::SelectEntry() {
  // Clears the flag first, as OnSelectClick ignores a selected entry and wouldn't raise OnSelect.
  Reset();
  OnSelectClick();
}
