#pragma once
#include "engine/ui/TextureWidget.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/motion/PlayTween.h"
#include "engine/ui/templates/TemplateParts.h"

class Texture;

// A picture that a club can have. The template is "CountryClubs/IconEntry" or "CountryClubs/BannerEntry".
class CC_LogoEntry final : public TemplateParts {
 public:
  static constexpr const char* custom = "CUSTOM";  // replaces the name for an uploaded picture

  void Init(const std::string& name, bool header);  // from the library
  void Init(Texture* uploaded);

  void SetSelected();  // These two only change the highlight.
  void Reset();
  void SelectEntry();  // like a click, but also raises OnSelect if already selected

  Event<void(const std::string& logoUrl)> OnSelect;
  std::string logoUrl;
  bool isSelected = false;

 private:
  void Created() override;
  void OnSelectClick();

  Part<TextureWidget> texture{this, "texture"};
  Part<Button> selectButton{this, "selectButton"};
  Part<PlayTween> playTween{this, "playTween"};
};
