#include "engine/draw/Shader.h"

#include <epoxy/gl.h>

#include "engine/draw/Material.h"

Shader::Shader(std::string name, std::string vertex, std::string fragment)
    : name(std::move(name)), vertex(std::move(vertex)), fragment(std::move(fragment)) {}

void Shader::Build() {
  places.clear();
  program.Make();
  const auto fail = [this](const char* log) { throw std::runtime_error("shader " + name + ": " + log); };
  for (const auto& [kind, source] : {std::pair(GL_VERTEX_SHADER, &vertex), std::pair(GL_FRAGMENT_SHADER, &fragment)}) {
    const GLuint part = glCreateShader(GLenum(kind));
    const char* const texts[] = {"#version 330 core\n", source->c_str()};
    glShaderSource(part, 2, texts, nullptr);
    glCompileShader(part);
    GLint good = 0;
    glGetShaderiv(part, GL_COMPILE_STATUS, &good);
    char log[1000] = "";
    if (!good) glGetShaderInfoLog(part, sizeof log, nullptr, log);
    glAttachShader(*program, part);
    glDeleteShader(part);
    if (!good) fail(log);
  }
  glLinkProgram(*program);
  GLint good = 0;
  glGetProgramiv(*program, GL_LINK_STATUS, &good);
  char log[1000] = "";
  if (!good) glGetProgramInfoLog(*program, sizeof log, nullptr, log);
  if (!good) fail(log);
}

void Shader::Use() {
  if (!program.IsLive()) Build();
  glUseProgram(*program);
}

int Shader::Place(const char* uniform) {
  const auto known = places.find(uniform);
  if (known != places.end()) return known->second;
  return places.emplace(uniform, glGetUniformLocation(*program, uniform)).first->second;
}

void Shader::Set(const char* uniform, float value) { glUniform1f(Place(uniform), value); }
void Shader::Set(const char* uniform, int value) { glUniform1i(Place(uniform), value); }
void Shader::Set(const char* uniform, const Vector2& value) { glUniform2f(Place(uniform), value.x, value.y); }
void Shader::Set(const char* uniform, const Vector4& value) {
  glUniform4f(Place(uniform), value.x, value.y, value.z, value.w);
}
void Shader::Set(const char* uniform, const Matrix4& value) {
  glUniformMatrix4fv(Place(uniform), 1, GL_FALSE, &value[0][0]);
}

void Shader::Set(const Material& material, int firstUnit) {
  for (const auto& [uniform, value] : material.values) {
    if (Place(uniform.c_str()) < 0) continue;
    if (const auto* number = std::get_if<float>(&value)) {
      Set(uniform.c_str(), *number);
    } else if (const auto* vector = std::get_if<Vector4>(&value)) {
      Set(uniform.c_str(), *vector);
    } else if (Texture* texture = std::get<Ref<Texture>>(value)) {
      const unsigned used = texture->Use();
      glActiveTexture(GLenum(GL_TEXTURE0 + firstUnit));
      glBindTexture(GL_TEXTURE_2D, used);
      Set(uniform.c_str(), firstUnit++);
    }
  }
}
