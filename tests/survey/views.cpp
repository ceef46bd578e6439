/*
 * Takes the survey's pictures, each through a camera that exists only for that one shot. WholeView
 * and ViewFromAbove fit the camera to the meshes, while GameView and FlatView aim it at a fixed
 * spot. For the view from above, PlanDrawing projects places of the plan through the same camera
 * and lays grid, ground, barriers and goals over the finished image. Caption and Sheet work on
 * images alone and don't need the scene.
 */
#include "tests/survey/views.h"

#include <algorithm>
#include <cmath>

#include "engine/physics3d/collider.h"
#include "engine/picture/camera.h"
#include "engine/picture/mesh_renderer.h"
#include "engine/picture/picture.h"
#include "engine/picture/sprite_renderer.h"
#include "standin/figures/figures.h"
#include "standin/shapes.h"
#include "tests/survey/overlay.h"

namespace survey {

using engine::Color;
using engine::Image;
using engine::Quaternion;
using engine::SceneObject;
using engine::Vector2;
using engine::Vector3;
using standin_check::LoadedArea;

namespace {

// From the eye to its target. CornerAt uses the same depth, so the corners it gives lie in the
// plane through the target.
constexpr float kDistance = 48.07645f;

// A camera for one picture.
class Eye {
public:
    explicit Eye(const Vector3& angles) : object_(SceneObject::Create("eye")), camera_(object_->Add<engine::Camera>()) {
        object_->transform().SetEulerAngles(angles);
        camera_->background = Color::FromBytes(214, 232, 244);
        // Counts only until ShowHeight makes the camera orthographic; GameView never calls that
        // and keeps the perspective.
        camera_->field_of_view = 8.0f;
    }
    // Takes the camera out of the scene, so the next picture isn't taken through it.
    ~Eye() { engine::DestroyNow(object_); }

    // Steps back from the target along the eye's own direction, which brings the target to the
    // middle. The angles must be set before.
    void LookAt(const Vector3& target) {
        object_->transform().SetPosition(target - object_->transform().Forward() * kDistance);
    }
    void ShowHeight(float height) {
        camera_->orthographic = true;
        // The size is half the height shown: 5.76 gives 2.88.
        camera_->orthographic_size = height * 0.5f;
    }

    // Measures the meshes along the eye's own axes, so that the box's x and y are width and height
    // in the picture however the eye is turned. The centre is then turned back into the world to
    // aim at it.
    void Frame(const SceneObject& root) {
        const Quaternion turn = object_->transform().Rotation();
        std::optional<engine::Bounds> seen;
        for (const auto* renderer : root.GetAllInActiveTree<engine::MeshRenderer>()) {
            if (renderer->mesh == nullptr || renderer->ObjectName() == "sky") {
                continue;
            }
            for (const Vector3& corner : renderer->mesh->points) {
                const Vector3 point = turn.Inverse() * renderer->object().transform().TransformPoint(corner);
                // The first corner starts the box; starting from an empty box at the origin would
                // pull the origin into the picture.
                seen = seen.value_or(engine::Bounds{point, {}});
                seen->Include(point);
            }
        }
        // Sprites can only enlarge a box that meshes have begun; without a mesh they are passed
        // over.
        for (const auto* picture : root.GetAllInActiveTree<engine::SpriteRenderer>()) {
            if (seen && picture->ObjectName() == "picture") {
                seen->Include(turn.Inverse() * picture->WorldBounds().Max());
            }
        }
        // With no mesh to measure, a box of size one around the root's own place is shown.
        const engine::Bounds box =
            seen.value_or(engine::Bounds{turn.Inverse() * root.transform().Position(), Vector3::kOne});
        LookAt(turn * box.centre);
        // The tighter direction decides, with 8% to spare: a box 32 wide and 9 high at 16:9 needs
        // 32 / (16 / 9) = 18, so 19.44 is shown.
        ShowHeight(std::max(box.Size().y, box.Size().x / camera_->Aspect()) * 1.08f);
    }

    Vector2 PixelOf(const Vector3& place) const { return camera_->WorldToPixel(place).xy(); }
    Vector3 CornerAt(Vector2 viewport) const { return camera_->ViewportToWorld({viewport, kDistance}); }

private:
    // Must stay before camera_, whose initialiser uses it.
    SceneObject* object_;
    engine::Camera* camera_;
};

// Draws with the eye as it stands, so the eye must be framed first and, like area and image,
// outlive this. low_ and high_ are the plan's places at the lower left and upper right corners of
// the picture. The loops run from one to the other, so the plan's numbers must grow to the right
// and upwards in the picture.
class PlanDrawing {
public:
    PlanDrawing(const LoadedArea& area, const Eye& eye, Image& image)
        : area_(area),
          eye_(eye),
          image_(image),
          overlay_(image),
          low_(area.InPlan(eye.CornerAt({0.0f, 0.0f}))),
          high_(area.InPlan(eye.CornerAt({1.0f, 1.0f}))) {}

    void Draw() {
        DrawGrid();
        DrawGround();
        DrawBarriers();
        for (const auto& [name, place] : area_.Goals()) {
            // The larger white dot leaves a rim of 1.5 pixels around the blue one, which sets it
            // off from the ground's dots.
            overlay_.Dot(eye_.PixelOf(place), 6.0f, Color::kWhite);
            overlay_.Dot(eye_.PixelOf(place), 4.5f, Color::FromBytes(30, 80, 230));
        }
        overlay_.PaintOver(image_);
    }

private:
    Vector2 PixelAt(float right, float away) const { return eye_.PixelOf(area_.plan().InWorld({{right, away}, 3})); }

    void DrawGrid() {
        const Color line = {0.0f, 0.0f, 0.0f, 0.18f};
        // Halving and doubling gives even numbers, so the thicker line at 0 is met whenever it is
        // in view: from -8 the lines are at -8, -6 and so on.
        for (int right = engine::ToInt(low_.x / 2.0f) * 2; static_cast<float>(right) < high_.x; right += 2) {
            // One point is enough for the whole line, because the view is orthographic and
            // straight down.
            const float x = PixelAt(static_cast<float>(right), 0.0f).x;
            overlay_.Line({x, 0.0f}, {x, overlay_.height()}, right == 0 ? 3.0f : 1.0f, line);
            overlay_.Text(std::to_string(right), {x, 11.0f}, 16.0f);
        }
        for (int away = engine::ToInt(low_.z / 2.0f) * 2; static_cast<float>(away) < high_.z; away += 2) {
            const float y = PixelAt(0.0f, static_cast<float>(away)).y;
            overlay_.Line({0.0f, y}, {overlay_.width(), y}, away == 0 ? 3.0f : 1.0f, line);
            overlay_.Text(std::to_string(away), {16.0f, y}, 16.0f);
        }
    }

    void DrawGround() {
        constexpr float kStep = 0.4f;
        for (float away = low_.z; away < high_.z; away += kStep) {
            for (float right = low_.x; right < high_.x; right += kStep) {
                const Vector3 place = area_.plan().InWorld({{right, away}, 2});
                const std::optional<Vector3> ground = engine::navigation::NearestGround(place, 0.3f);
                // The search reaches 0.3 far, but a dot is drawn only where ground lies at this
                // very spot. Ground found 0.1 beside it gives none, so the dots end at the edges.
                if (ground && (*ground - place).Flat().Length() < 0.02f) {
                    overlay_.Dot(
                        eye_.PixelOf(place), 2.2f,
                        area_.CanBeReached(place) ? Color::FromBytes(0, 120, 40) : Color::FromBytes(255, 120, 0));
                }
            }
        }
    }

    void DrawBarriers() {
        for (int index = 0; index < area_.count(); ++index) {
            // Other objects give an empty list, so the loop passes over them.
            for (const auto* box : area_.IsBarrier(index) ? area_.object(index).GetAllInTree<engine::BoxCollider>()
                                                          : std::vector<engine::BoxCollider*>()) {
                if (box->IsTrigger()) {
                    continue;
                }
                // The corners are in the collider's own space; TransformPoint below adds the
                // object's place and turn.
                const standin::Polygon corners =
                    standin::RoundedRectangle({}, standin::FromAbove(box->size()), 0.0f, 0);
                const auto pixel = [&](std::size_t i) {
                    // The remainder closes the outline: with four corners, the last line runs from
                    // corner 3 to corner 0.
                    return eye_.PixelOf(box->object().transform().TransformPoint(
                        {corners[i % corners.size()].x, 0.0f, corners[i % corners.size()].y}));
                };
                for (std::size_t i = 0; i < corners.size(); ++i) {
                    overlay_.Line(pixel(i), pixel(i + 1), 3.0f, Color::FromBytes(230, 20, 20));
                }
            }
        }
    }

    const LoadedArea& area_;
    const Eye& eye_;
    Image& image_;
    Overlay overlay_;
    Vector3 low_;
    Vector3 high_;
};

}  // namespace

Image WholeView(const SceneObject& root) {
    Eye eye(standin::kFieldView);
    eye.Frame(root);
    return engine::picture::TakePicture();
}

Image GameView(const Vector3& girl) {
    SceneObject* figure = SceneObject::Create("girl");
    figure->transform().SetPosition(girl);
    figure->transform().SetEulerAngles({0.0f, standin::kTurnToCamera, 0.0f});
    standin::ShowPerson(*figure, "prf_10_10_chr_bht");
    Eye eye(standin::kFieldView);
    // Aims above her feet: one unit up in the world and 0.6 along the camera's own up.
    eye.LookAt(girl + Vector3::kUp + Quaternion::Euler(standin::kFieldView) * Vector3::kUp * 0.6f);
    Image image = engine::picture::TakePicture();
    // She is needed for this one shot and would otherwise stand in the next.
    engine::DestroyNow(figure);
    return image;
}

Image FlatView() {
    Eye eye({});
    eye.LookAt({});
    eye.ShowHeight(5.76f);
    return engine::picture::TakePicture();
}

Image ViewFromAbove(const LoadedArea& area) {
    // Frame leaves the sky out of its measure, but the picture would still show it. It is switched
    // on again afterwards, because views from the player's side may follow.
    SceneObject* sky = area.root().FindChild("sky");
    if (sky != nullptr) {
        sky->SetActive(false);
    }
    Eye eye({90.0f, standin::kTurnAway, 0.0f});
    eye.Frame(area.root());
    Image image = engine::picture::TakePicture();
    PlanDrawing(area, eye, image).Draw();
    if (sky != nullptr) {
        sky->SetActive(true);
    }
    return image;
}

void Caption(Image& image, const std::string& text, float size) {
    Overlay overlay(image);
    // A guess at half the text's width, 0.6 of the size per byte: seven letters at size 24 give
    // 50.4.
    const float half = size * 0.3f * static_cast<float>(text.size());
    const Vector2 middle = {overlay.width() - half - size * 0.7f, overlay.height() - size * 0.7f};
    // The plate is one thick line. Its round ends reach out by 0.7 of the size, the same as the
    // margin, so it just touches the top and right edges.
    overlay.Line(middle - Vector2{half, 0.0f}, middle + Vector2{half, 0.0f}, size * 1.4f, {1.0f, 1.0f, 1.0f, 0.7f});
    overlay.Text(text, middle, size);
    overlay.PaintOver(image);
}

Image Sheet(std::span<const Image> images, int columns, int cell_width) {
    // Takes its shape from the first image, so images mustn't be empty, and others of another
    // shape are stretched to it.
    const int cell_height = cell_width * images.front().height / images.front().width;
    // Rounds up: ten images in nine columns need two rows.
    const int rows = (static_cast<int>(images.size()) + columns - 1) / columns;
    Image sheet(columns * (cell_width + 4), rows * (cell_height + 4));
    // 255 in all four parts is opaque white, which shows in the 4 pixels right of and below each
    // cell.
    std::ranges::fill(sheet.pixels, 255);
    for (int number = 0; number < std::ssize(images); ++number) {
        const Image cell = engine::picture::Resize(images[number], cell_width, cell_height);
        for (int y = 0; y < cell_height; ++y) {
            // Counted in pixels, and times 4 for the bytes below. With 4 columns of 480 by 270,
            // image 5 starts in row 1, column 1: 274 * 1936 + 484.
            const int start =
                (number / columns * (cell_height + 4) + y) * sheet.width + number % columns * (cell_width + 4);
            std::copy_n(cell.pixels.begin() + y * cell_width * 4, cell_width * 4, sheet.pixels.begin() + start * 4);
        }
    }
    return sheet;
}

}  // namespace survey
