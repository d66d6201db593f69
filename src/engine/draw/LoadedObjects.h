#pragma once
#include <vector>

class Mesh;
class Texture;

// Every picture and mesh there is, for the figures of developers.
const std::vector<Texture*>& AllTextures();
const std::vector<Mesh*>& AllMeshes();

void NoteTexture(Texture* made);  // said once by each
