#pragma once
#include "engine/ui/templates/Attributes.h"

class GameObject;
class ParticleSystem;
class Widget;

// Tweens, sounds, animations and particles of a template, in panels and in the world.
namespace TemplateEffects {
void AddTween(const TemplateNode& node, GameObject* object);
void AddSound(const TemplateNode& node, GameObject* object);
void AddAnimation(const TemplateNode& node, GameObject* object);
void ReadParticles(Attributes& read, ParticleSystem& system);
Widget* AddParticles(Attributes& read, GameObject* object);  // in a panel
}  // namespace TemplateEffects
