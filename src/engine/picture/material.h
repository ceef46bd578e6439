#pragma once

#include <map>
#include <memory>
#include <string>
#include <vector>

#include "engine/base/maths.h"
#include "engine/picture/texture.h"

namespace engine {

// How a surface is drawn.
enum class Shader {
    Unlit,      // texture times colour
    Lit,        // the same, darker on faces that look away from the fixed light
    Hole,       // covers all but the shape in its texture: a dark layer with a hole
    Mask,       // invisible; its shape is where masked things show
    Masked,     // shown only inside masks
    SoftLight,  // blends its texture over the picture below
    Recolored,  // what is coloured in its texture takes its colour instead; white and black stay
};

// The texture that SoftLight blends; without it the main one.
inline constexpr const char* kSoftLightTexture = "_Texture2D_SoftLight";

// A loaded material is shared: changing it changes everything that it is on. Copy it for a change of one's own.
class Material : public Tracked {
public:
    explicit Material(std::string name_, Shader shader_ = Shader::Unlit) : name(std::move(name_)), shader(shader_) {}

    std::string name;
    Shader shader;
    Color color;
    TexturePtr main_texture;                     // none: the colour alone
    std::map<std::string, TexturePtr> textures;  // by property name, "_Texture2D_SoftLight" for instance
    std::map<std::string, float> floats;
};

using MaterialPtr = std::shared_ptr<Material>;

// Triangles to draw, front faces clockwise as the viewer sees them.
class Mesh : public Tracked {
public:
    explicit Mesh(std::string name_) : name(std::move(name_)) {}

    std::string name;
    std::vector<Vector3> points;
    std::vector<Vector3> normals;  // as many as points
    std::vector<Vector2> uvs;      // as many as points, or none
    std::vector<Color> colors;     // as many as points, or none
    std::vector<unsigned> triangles;
    Bounds bounds;

    void AddBox(const Vector3& centre, const Vector3& size, const Color& color = Color::kWhite);
    void AddCylinder(const Vector3& centre, float radius, float height, const Color& color = Color::kWhite,
                     float top_radius = -1.0f);  // upright; a cone with a top radius of 0
    void AddSphere(const Vector3& centre, float radius, const Color& color = Color::kWhite);
    void AddQuad(Vector2 size, const Color& color = Color::kWhite);  // in the x-y plane, seen from -z, with uvs
};

using MeshPtr = std::shared_ptr<Mesh>;

}  // namespace engine
