#include "engine/ui/Label.h"
#include "engine/ui/Sprite.h"
#include "engine/ui/TextureWidget.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/controls/Toggle.h"
#include "engine/ui/motion/PlayTween.h"
#include "engine/ui/templates/TemplateParts.h"

template class Part<GameObject>;
template class Part<Button>;
template class Part<Label>;
template class Part<PlayTween>;
template class Part<Sprite>;
template class Part<TextureWidget>;
template class Part<Toggle>;
template class Part<Widget>;
