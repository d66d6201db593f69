/*
 * Looks the thumb up by the object name "Thumb" on each call.
 */
#include "engine/ui/Slider.h"

GameObject* Slider::Thumb() const { return gameObject->FindByName("Thumb"); }
