/*
 * Draws lists of triangles with OpenGL into a buffer for the screen or into render textures, and
 * keeps on the device the textures that this needs. Begin() chooses the target and has to come
 * before Clear(), Draw() and Read(), which work on whatever is current; Show() copies the screen's
 * buffer to the window. For each batch, Draw() has Apply() set the state, and that uploads a
 * texture when the device has none or an older version. FreeUnused() moves the count of pictures
 * on and frees what has been idle longest, which the next use uploads again.
 */
#include "engine/picture/device/graphics_device.h"

#include <SDL.h>
#include <epoxy/gl.h>
#include <malloc.h>

#include <algorithm>
#include <array>
#include <cstddef>
#include <stdexcept>
#include <string>
#include <unordered_map>

#include "engine/base/log.h"
#include "engine/picture/picture.h"
#include "engine/picture/scalable_texture.h"

namespace engine {

namespace {

// Textures that nobody has drawn for the longest time go when all together need more than this.
constexpr std::size_t kMostTextureBytes = std::size_t{32} << 20;

// The tint is multiplied by its alpha at the corners, before it is blended across the triangle, so
// a corner with alpha 0 brings in no colour of its own.
constexpr const char* kVertexShader = R"(#version 330 core
layout(location = 0) in vec3 position;
layout(location = 1) in vec2 uv;
layout(location = 2) in vec4 color;
uniform mat4 to_clip_space;
out vec2 texture_uv;
out vec4 tint;
void main() {
    gl_Position = to_clip_space * vec4(position, 1.0);
    texture_uv = uv;
    tint = vec4(color.rgb * color.a, color.a);
})";

// Colours are multiplied by their alpha everywhere, so that soft edges don't darken.
constexpr const char* kFragmentShader = R"(
in vec2 texture_uv;
in vec4 tint;
uniform sampler2D picture;
uniform sampler2D below;
out vec4 result;

vec3 SoftLight(vec3 base, vec3 light) {
    vec3 bright = mix(((16.0 * base - 12.0) * base + 4.0) * base, sqrt(base), step(0.25, base));
    return mix(base - (1.0 - 2.0 * light) * base * (1.0 - base), base + (2.0 * light - 1.0) * (bright - base),
               step(0.5, light));
}

void main() {
    vec4 texel = texture(picture, texture_uv);
#if defined(HOLE)
    result = tint * (1.0 - texel.a);
#elif defined(SOFT_LIGHT)
    vec4 base = texelFetch(below, ivec2(gl_FragCoord.xy), 0);
    vec4 light = texel * tint;
    result = vec4(SoftLight(base.rgb, light.rgb / max(light.a, 0.001)), 1.0) * light.a;
#elif defined(RECOLORED)
    float least = min(texel.r, min(texel.g, texel.b));
    float most = max(texel.r, max(texel.g, texel.b));
    result = vec4(least * tint.a + (most - least) * tint.rgb, texel.a * tint.a);
#elif defined(BARE)
    result = tint;
#elif defined(CUT_OUT)
    if (texel.a < 0.5) discard;
    result = texel * tint;
#else
    result = texel * tint;
#endif
})";

// Each value is an index into kProgramKinds and State::programs, so both lists must keep the same
// order. PLAIN has no branch of its own in the fragment shader and ends in the last one.
enum Program { Plain, Bare, CutOut, HoleProgram, SoftLightProgram, RecoloredProgram, ProgramCount };
constexpr std::array<const char*, ProgramCount> kProgramKinds = {"PLAIN", "BARE",       "CUT_OUT",
                                                                 "HOLE",  "SOFT_LIGHT", "RECOLORED"};

Program ProgramFor(const Surface& surface) {
    switch (surface.shader) {
        case Shader::Hole:
            return HoleProgram;
        case Shader::SoftLight:
            return SoftLightProgram;
        case Shader::Recolored:
            return RecoloredProgram;
        case Shader::Mask:
            return CutOut;
        case Shader::Unlit:
        case Shader::Lit:
        case Shader::Masked:
            break;
    }
    if (surface.texture == nullptr) {
        return Bare;  // most of an area
    }
    return surface.solid ? CutOut : Plain;
}

// Throws with the driver's message when the source doesn't compile, so a returned name is always a
// usable shader, and the caller has to delete it.
GLuint Compile(GLenum kind, const std::string& source) {
    const GLuint shader = glCreateShader(kind);
    const char* text = source.c_str();
    glShaderSource(shader, 1, &text, nullptr);
    glCompileShader(shader);
    GLint compiled = 0;
    glGetShaderiv(shader, GL_COMPILE_STATUS, &compiled);
    if (compiled == 0) {
        std::array<char, 1000> message{};
        glGetShaderInfoLog(shader, message.size(), nullptr, message.data());
        throw std::runtime_error(std::string("A shader can't be compiled: ") + message.data());
    }
    return shader;
}

// Bottom row first, colours multiplied by their alpha. In its own memory, like the next: for a large picture, fresh
// memory takes longer than all that is done with it.
void MakeReadyForUpload(Image& image) {
    const std::ptrdiff_t row_size = std::ptrdiff_t{image.width} * 4;
    // Each row of the upper half changes places with its counterpart: of five rows, 0 goes with 4
    // and 1 with 3, and the middle one stays.
    for (int row = 0; row < image.height / 2; ++row) {
        const auto upper = image.pixels.begin() + row_size * row;
        std::swap_ranges(upper, upper + row_size, image.pixels.end() - row_size * (row + 1));
    }
    for (std::size_t i = 0; i < image.pixels.size(); i += 4) {
        std::uint8_t* pixel = &image.pixels[i];
        const unsigned alpha = pixel[3];
        if (alpha == 255) {
            continue;
        }
        for (int part = 0; part < 3; ++part) {
            // The 127 makes it round to the nearest: 201 at alpha 128 is 100.9 and becomes (25728
            // + 127) / 255 = 101, where plain division would give 100.
            pixel[part] = static_cast<std::uint8_t>((pixel[part] * alpha + 127) / 255);
        }
    }
}

// Each pixel is the mean of four. Software OpenGL takes ten times as long for the same.
void Halve(Image& image) {
    const auto width = static_cast<std::size_t>(image.width);
    const auto height = static_cast<std::size_t>(image.height);
    std::uint8_t* to = image.pixels.data();  // never ahead of what is read
    // An odd last row or column is left out, in step with the halved size below: width 5 reads
    // columns 0 to 3 and gives 2.
    for (std::size_t y = 0; y + 1 < height; y += 2) {
        const std::uint8_t* upper = &image.pixels[y * width * 4];
        const std::uint8_t* lower = upper + width * 4;
        for (std::size_t x = 0; x + 1 < width; x += 2) {
            for (std::size_t i = x * 4; i < x * 4 + 4; ++i) {
                *to++ = static_cast<std::uint8_t>((upper[i] + upper[i + 4] + lower[i] + lower[i + 4] + 2) / 4);
            }
        }
    }
    // The vector keeps its old length; from here on only the first width * height * 4 bytes belong
    // to the picture.
    image.width /= 2;
    image.height /= 2;
}

// What the device holds for one texture or target. The OpenGL names are plain numbers and nothing
// frees them on destruction, so Free() has to come before an entry is dropped while the context
// lives on.
struct DeviceTexture {
    Ref<Texture> owner;
    GLuint texture = 0;
    // Of what is drawn into. With several samples a pixel, all goes into the smooth one first.
    GLuint framebuffer = 0;
    GLuint smooth_framebuffer = 0;
    GLuint smooth_color = 0;
    GLuint depth = 0;
    int width = 0;
    int height = 0;
    // The owner's version() when this was last filled or made; a different one there means that it
    // is out of date.
    unsigned version = 0;
    // State::picture at the last use, by which FreeUnused() finds the idle ones.
    unsigned last_use = 0;

    // Counts four bytes a pixel at full size, without smaller pictures, samples or depth: 1024 x
    // 1024 makes 4 MB. After Free() it is 0.
    std::size_t Bytes() const { return static_cast<std::size_t>(width) * static_cast<std::size_t>(height) * 4; }
    // Does no harm on an empty entry or when called twice, since OpenGL passes over the name 0. A
    // texture of 0 afterwards is what makes Upload() fill the entry again.
    void Free() {
        glDeleteTextures(1, &texture);
        glDeleteFramebuffers(1, &framebuffer);
        glDeleteFramebuffers(1, &smooth_framebuffer);
        glDeleteRenderbuffers(1, &smooth_color);
        glDeleteRenderbuffers(1, &depth);
        texture = framebuffer = smooth_framebuffer = smooth_color = depth = 0;
        width = height = 0;
    }
    // Keeps the memory when the size is the same and the texture isn't a target; otherwise
    // everything is freed and made anew. Without pixels, new memory has undefined contents, and
    // memory that fits keeps what it had.
    void Make(int new_width, int new_height, const void* pixels, int smaller_pictures = 0) {
        const bool fits = texture != 0 && framebuffer == 0 && width == new_width && height == new_height;
        if (!fits) {
            Free();
            width = new_width;
            height = new_height;
            glGenTextures(1, &texture);
        }
        // Still bound on return, in whichever texture unit is active: MakeWithSmallerPictures()
        // and CopyBelow() go on with it.
        glBindTexture(GL_TEXTURE_2D, texture);
        // Said before the pixels come, so that the driver takes memory for all sizes at once, and copies nothing.
        glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MAX_LEVEL, smaller_pictures);
        glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER,
                        smaller_pictures > 0 ? GL_LINEAR_MIPMAP_NEAREST : GL_LINEAR);
        glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_MAG_FILTER, GL_LINEAR);
        glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_S, GL_CLAMP_TO_EDGE);
        glTexParameteri(GL_TEXTURE_2D, GL_TEXTURE_WRAP_T, GL_CLAMP_TO_EDGE);
        if (!fits) {
            glTexImage2D(GL_TEXTURE_2D, 0, GL_RGBA8, width, height, 0, GL_RGBA, GL_UNSIGNED_BYTE, pixels);
        } else if (pixels != nullptr) {
            glTexSubImage2D(GL_TEXTURE_2D, 0, 0, 0, width, height, GL_RGBA, GL_UNSIGNED_BYTE, pixels);
        }
    }
    // With smaller pictures, for what is drawn smaller than it is. Only a few: neighbours on a sheet would run into
    // each other.
    void MakeWithSmallerPictures(Image image) {
        // At most three levels, and none whose shorter side would fall below one pixel: 64 x 6
        // gets two, 32 x 3 and 16 x 1.
        int levels = 0;
        while (levels < 3 && std::min(image.width, image.height) >> levels >= 2) {
            ++levels;
        }
        Make(image.width, image.height, image.pixels.data(), levels);
        // OpenGL needs every level up to the maximum set in Make(), each half the one before and
        // rounded down, which is what Halve() leaves.
        for (int level = 1; level <= levels; ++level) {
            Halve(image);
            glTexImage2D(GL_TEXTURE_2D, level, GL_RGBA8, image.width, image.height, 0, GL_RGBA, GL_UNSIGNED_BYTE,
                         image.pixels.data());
        }
    }
    void MakeTarget(int new_width, int new_height, int samples) {
        Free();
        Make(new_width, new_height, nullptr);
        // Attaches to the framebuffer that is bound at the moment of the call. With 0 samples this
        // makes an ordinary buffer.
        const auto add_buffer = [&](GLuint& buffer, GLenum format, GLenum attachment) {
            glGenRenderbuffers(1, &buffer);
            glBindRenderbuffer(GL_RENDERBUFFER, buffer);
            glRenderbufferStorageMultisample(GL_RENDERBUFFER, samples, format, width, height);
            glFramebufferRenderbuffer(GL_FRAMEBUFFER, attachment, GL_RENDERBUFFER, buffer);
        };
        glGenFramebuffers(1, &framebuffer);
        glBindFramebuffer(GL_FRAMEBUFFER, framebuffer);
        glFramebufferTexture2D(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, GL_TEXTURE_2D, texture, 0);
        if (samples > 0) {
            glGenFramebuffers(1, &smooth_framebuffer);
            glBindFramebuffer(GL_FRAMEBUFFER, smooth_framebuffer);
            add_buffer(smooth_color, GL_RGBA8, GL_COLOR_ATTACHMENT0);
        }
        // Goes to the framebuffer bound last, the one that is drawn into: the smooth one if there
        // is one. The other then holds only the texture, as it just receives the finished colours.
        add_buffer(depth, GL_DEPTH24_STENCIL8, GL_DEPTH_STENCIL_ATTACHMENT);
    }
    void DrawInto() const {
        glBindFramebuffer(GL_FRAMEBUFFER, smooth_framebuffer != 0 ? smooth_framebuffer : framebuffer);
        glViewport(0, 0, width, height);
    }
    // Brings what has been drawn so far into the texture.
    void Settle() const {
        // Without samples the drawing is in the texture already. A scissor left on by the last
        // batch would cut the copy short, so it goes off, and Apply() sets it again. The smooth
        // framebuffer is bound at the end so that drawing can go on.
        if (smooth_framebuffer != 0) {
            glDisable(GL_SCISSOR_TEST);
            glBindFramebuffer(GL_READ_FRAMEBUFFER, smooth_framebuffer);
            glBindFramebuffer(GL_DRAW_FRAMEBUFFER, framebuffer);
            glBlitFramebuffer(0, 0, width, height, 0, 0, width, height, GL_COLOR_BUFFER_BIT, GL_NEAREST);
            glBindFramebuffer(GL_FRAMEBUFFER, smooth_framebuffer);
        }
    }
};

}  // namespace

struct GraphicsDevice::State {
    SDL_Window* window = nullptr;
    SDL_GLContext context = nullptr;
    std::array<GLuint, ProgramCount> programs{};
    GLuint vertex_array = 0;
    GLuint vertices = 0;
    GLuint indices = 0;
    DeviceTexture white;
    DeviceTexture screen;
    DeviceTexture below;  // a copy of the picture for shaders that read what they draw over
    // Points to `screen` or into `textures`, whose elements stay where they are when the map
    // grows, so uploads during drawing don't disturb it.
    DeviceTexture* target = nullptr;
    std::unordered_map<const Texture*, DeviceTexture> textures;
    unsigned picture = 0;  // counts them
    int samples = 0;       // a pixel

    void MakePrograms();
    GLuint Upload(Texture& texture);
    void ForgetWhatWasPaintedToSize();
    DeviceTexture& TargetFor(RenderTexture& texture);
    DeviceTexture& EntryFor(Texture& texture);
    void CopyBelow();
    void Apply(const Surface& surface, bool has_depth, const Matrix& to_clip_space);
};

GraphicsDevice::GraphicsDevice(SDL_Window* window) : state_(std::make_unique<State>()) {
    // Software OpenGL takes and frees megabytes for each picture, and so does the painter for each layer of a drawing.
    // Giving them back to the system every time would cost more than all the rest. Only what is larger than the
    // design's screen does go back: it would leave gaps that nothing fills.
    mallopt(M_TRIM_THRESHOLD, 64 << 20);
    mallopt(M_MMAP_THRESHOLD, 3 << 20);
    mallopt(M_ARENA_MAX, 3);  // each thread that paints would keep megabytes of its own

    state_->window = window;
    state_->context = SDL_GL_CreateContext(window);
    if (state_->context == nullptr) {
        throw std::runtime_error(std::string("OpenGL 3.3 isn't there: ") + SDL_GetError());
    }
    // The destructor doesn't run for an object whose constructor throws, so the context has to be
    // deleted here.
    try {
        state_->MakePrograms();
    } catch (const std::exception&) {
        SDL_GL_DeleteContext(state_->context);
        throw;
    }
    static constexpr std::uint32_t kWhite = 0xffffffff;
    // Bound for surfaces without a texture: a factor of 1 leaves their tint as it is.
    state_->white.Make(1, 1, &kWhite);

    // The vertex array and both buffers stay bound from here on, and Draw() only fills them. The
    // attribute numbers below have to match the locations in the vertex shader.
    glGenVertexArrays(1, &state_->vertex_array);
    glBindVertexArray(state_->vertex_array);
    glGenBuffers(1, &state_->vertices);
    glGenBuffers(1, &state_->indices);
    glBindBuffer(GL_ARRAY_BUFFER, state_->vertices);
    glBindBuffer(GL_ELEMENT_ARRAY_BUFFER, state_->indices);
    const auto attribute = [](GLuint index, GLint size, GLenum type, GLboolean normalised, std::size_t offset) {
        glEnableVertexAttribArray(index);
        glVertexAttribPointer(index, size, type, normalised, sizeof(Vertex), reinterpret_cast<const void*>(offset));
    };
    attribute(0, 3, GL_FLOAT, GL_FALSE, offsetof(Vertex, position));
    attribute(1, 2, GL_FLOAT, GL_FALSE, offsetof(Vertex, uv));
    // Four bytes that reach the shader as 0..1, since GL_TRUE has them divided by 255.
    attribute(2, 4, GL_UNSIGNED_BYTE, GL_TRUE, offsetof(Vertex, color));

    // Smooth edges cost nothing on a graphics card, and too much without one.
    const std::string renderer = reinterpret_cast<const char*>(glGetString(GL_RENDERER));
    const bool is_software =
        renderer.find("llvmpipe") != std::string::npos || renderer.find("softpipe") != std::string::npos;
    state_->samples = is_software ? 0 : 4;

    // Fits colours that already carry their alpha: half-clear red, (0.5, 0, 0, 0.5), over white
    // gives (1, 0.5, 0.5). With GL_LEQUAL below, a later surface at the same depth is drawn over
    // an earlier one.
    glBlendFunc(GL_ONE, GL_ONE_MINUS_SRC_ALPHA);
    glDepthFunc(GL_LEQUAL);
    glFrontFace(GL_CW);
}

GraphicsDevice::~GraphicsDevice() {
    SDL_GL_DeleteContext(state_->context);  // and all that was made in it
}

// One vertex shader serves all programs. The fragment source is compiled once for each kind, with
// a #define in front that picks the branch; #version has to stay ahead of it, as GLSL wants that
// first.
void GraphicsDevice::State::MakePrograms() {
    const GLuint vertex_shader = Compile(GL_VERTEX_SHADER, kVertexShader);
    for (std::size_t i = 0; i < programs.size(); ++i) {
        const std::string kind = std::string("#version 330 core\n#define ") + kProgramKinds[i] + "\n";
        const GLuint fragment_shader = Compile(GL_FRAGMENT_SHADER, kind + kFragmentShader);
        programs[i] = glCreateProgram();
        glAttachShader(programs[i], vertex_shader);
        glAttachShader(programs[i], fragment_shader);
        glLinkProgram(programs[i]);
        glUseProgram(programs[i]);
        // Unit 0 for the surface's texture and unit 1 for the copy from CopyBelow(). A kind that
        // doesn't read one of them gives location -1, which OpenGL ignores.
        glUniform1i(glGetUniformLocation(programs[i], "picture"), 0);
        glUniform1i(glGetUniformLocation(programs[i], "below"), 1);
        // Only marked for deletion while it is attached, so the linked program isn't harmed.
        glDeleteShader(fragment_shader);
    }
    glDeleteShader(vertex_shader);
}

// Gives the entry for a texture, an empty one if there was none. The key is a mere address, which
// a new texture may get after an old one is destroyed; the owner tells them apart, so nobody is
// shown another's picture. Each call also counts as a use in the present picture.
DeviceTexture& GraphicsDevice::State::EntryFor(Texture& texture) {
    DeviceTexture& entry = textures[&texture];
    if (entry.owner != &texture) {  // new, or another one's address
        entry.Free();
        entry.owner = &texture;
    }
    entry.last_use = picture;
    return entry;
}

// Gives the OpenGL name of an up-to-date copy. A freed entry has the name 0 and is filled again
// here, so others may free entries without telling anyone.
GLuint GraphicsDevice::State::Upload(Texture& texture) {
    DeviceTexture& entry = EntryFor(texture);
    if (entry.texture != 0 && entry.version == texture.version()) {
        return entry.texture;
    }
    // Noted before the painting, so that a texture that fails keeps its clear pixel and isn't
    // tried and reported again in every picture.
    entry.version = texture.version();
    static constexpr std::uint32_t kClear = 0;
    // One that has been drawn into has left above, because TargetFor() noted the same version. For
    // the rest a single clear pixel is enough.
    if (dynamic_cast<RenderTexture*>(&texture) != nullptr) {  // released, or nothing drawn yet
        entry.Make(1, 1, &kClear);
        return entry.texture;
    }
    try {
        const auto* scalable = dynamic_cast<const ScalableTexture*>(&texture);
        Image image = scalable != nullptr ? scalable->PaintFor(engine::picture::ScreenHeight()) : texture.Pixels();
        MakeReadyForUpload(image);
        if (texture.ForgetPixels()) {
            entry.MakeWithSmallerPictures(std::move(image));
        } else {
            entry.Make(image.width, image.height, image.pixels.data());
        }
    } catch (const std::exception& error) {
        ReportError("The texture " + texture.name() + " can't be painted: " + error.what());
        entry.Make(1, 1, &kClear);
    }
    return entry.texture;
}

// The entries themselves stay, with no texture in them, so each is painted for the new height when
// it is next drawn.
void GraphicsDevice::State::ForgetWhatWasPaintedToSize() {
    for (auto& [key, entry] : textures) {
        if (dynamic_cast<const ScalableTexture*>(entry.owner.get()) != nullptr) {
            entry.Free();
        }
    }
}

// Makes the buffers at the first drawing and after a change of version. An entry that Upload()
// gave a clear pixel has no framebuffer and is made anew here too.
DeviceTexture& GraphicsDevice::State::TargetFor(RenderTexture& texture) {
    DeviceTexture& entry = EntryFor(texture);
    if (entry.framebuffer == 0 || entry.version != texture.version()) {
        entry.version = texture.version();
        entry.MakeTarget(texture.width(), texture.height(), samples);
    }
    return entry;
}

// Drops the entries of destroyed textures, then frees idle ones until the sum fits. Targets count
// in the sum but aren't freed for being idle: what was drawn into them couldn't be uploaded again.
void GraphicsDevice::FreeUnused() {
    std::size_t bytes = 0;
    std::vector<DeviceTexture*> idle;
    for (auto at = state_->textures.begin(); at != state_->textures.end();) {
        DeviceTexture& entry = at->second;
        if (!entry.owner) {
            entry.Free();
            // Erasing leaves the other elements of an unordered_map in place, so the pointers in
            // `idle` stay good.
            at = state_->textures.erase(at);
            continue;
        }
        bytes += entry.Bytes();
        if (entry.framebuffer == 0 && entry.last_use != state_->picture) {
            idle.push_back(&entry);
        }
        ++at;
    }
    // After the loop, which needs the old number to see what this picture has used, and before the
    // early return below, so that the count goes on each time.
    ++state_->picture;
    std::ranges::sort(idle, {}, &DeviceTexture::last_use);
    // Longest unused first. With 40 MB in all and idle ones of 6, 4 and 8 MB, the first two go
    // (34, then 30 MB) and the third stays.
    for (DeviceTexture* entry : idle) {
        if (bytes <= kMostTextureBytes) {
            return;
        }
        bytes -= entry->Bytes();
        entry->Free();
    }
}

void GraphicsDevice::Begin(RenderTexture* target, int width, int height) {
    State& state = *state_;
    // The last target's texture may be drawn in this pass, so its samples have to be brought in
    // before it is left.
    if (state.target != nullptr) {
        state.target->Settle();
    }
    if (target != nullptr) {
        state.target = &state.TargetFor(*target);
    } else {
        // A new size needs new buffers, and what was painted for the old screen height no longer
        // fits.
        if (state.screen.width != width || state.screen.height != height) {
            state.screen.MakeTarget(width, height, state.samples);
            state.ForgetWhatWasPaintedToSize();
        }
        state.target = &state.screen;
    }
    state.target->DrawInto();
}

// The scissor and the write masks hold for clearing too, and the last batch may have left them
// set, so they are opened first. The colour is multiplied by its alpha like all that is drawn.
void GraphicsDevice::Clear(const Color& color) {
    glDisable(GL_SCISSOR_TEST);
    glDepthMask(GL_TRUE);
    glColorMask(GL_TRUE, GL_TRUE, GL_TRUE, GL_TRUE);
    glClearColor(color.r * color.a, color.g * color.a, color.b * color.a, color.a);
    glClear(GL_COLOR_BUFFER_BIT | GL_DEPTH_BUFFER_BIT | GL_STENCIL_BUFFER_BIT);
}

// The stencil goes as well, so that earlier masks don't count for what follows; the colours stay.
void GraphicsDevice::ClearDepth() {
    glDisable(GL_SCISSOR_TEST);
    glDepthMask(GL_TRUE);
    glClear(GL_DEPTH_BUFFER_BIT | GL_STENCIL_BUFFER_BIT);
}

// Puts the picture so far into texture unit 1. With samples, drawing goes on in the smooth
// framebuffer, so the settled texture can be read directly. Without them the target's texture is
// the very one being drawn into, and OpenGL doesn't define reading it at the same time, so it has
// to be copied.
void GraphicsDevice::State::CopyBelow() {
    target->Settle();
    glActiveTexture(GL_TEXTURE1);
    if (target->smooth_framebuffer != 0) {
        glBindTexture(GL_TEXTURE_2D, target->texture);
    } else {
        // Binds `below` to unit 1, where the next call copies from the framebuffer that is bound
        // for reading.
        below.Make(target->width, target->height, nullptr);
        glCopyTexSubImage2D(GL_TEXTURE_2D, 0, 0, 0, 0, 0, below.width, below.height);
    }
    // Uploads and the binding in Apply() count on unit 0 being active.
    glActiveTexture(GL_TEXTURE0);
}

// Sets anew for each batch all that depends on the surface, so that nothing is left over from the
// one before.
void GraphicsDevice::State::Apply(const Surface& surface, bool has_depth, const Matrix& to_clip_space) {
    const Program program = ProgramFor(surface);
    // Comes first, as settling switches the scissor test off, and that is set for this surface
    // further down.
    if (program == SoftLightProgram) {
        CopyBelow();
    }
    const auto set = [](GLenum what, bool on) { on ? glEnable(what) : glDisable(what); };
    // A mask leaves its mark in the stencil alone: its colours are masked out, and with the depth
    // test off OpenGL writes no depth either.
    const bool is_mask = surface.shader == Shader::Mask;
    set(GL_DEPTH_TEST, has_depth && !is_mask);
    set(GL_CULL_FACE, surface.solid);
    set(GL_BLEND, !surface.solid || surface.texture != nullptr);
    // Surfaces that aren't solid are tested against the depth but don't write it, so they don't
    // hide one another and blend in the order of drawing.
    glDepthMask(surface.solid ? GL_TRUE : GL_FALSE);
    const GLboolean visible = is_mask ? GL_FALSE : GL_TRUE;
    glColorMask(visible, visible, visible, visible);

    set(GL_STENCIL_TEST, is_mask || surface.inside_masks);
    // A mask writes 1 wherever it covers a pixel, and what is inside masks passes only where a 1
    // stands. Clearing leaves 0, so without a mask such a surface doesn't show at all.
    glStencilFunc(is_mask ? GL_ALWAYS : GL_EQUAL, 1, 0xff);
    glStencilOp(GL_KEEP, GL_KEEP, is_mask ? GL_REPLACE : GL_KEEP);

    set(GL_SCISSOR_TEST, surface.clip.width >= 0.0f);
    if (surface.clip.width >= 0.0f) {
        // A negative width means no clip. Both edges are rounded before subtracting, so clips that
        // share an edge neither gap nor overlap: x = 10.4 with width 5.3 runs from 10 to 16.
        // OpenGL refuses negative sizes, hence the max.
        const int left = RoundToInt(surface.clip.x);
        const int bottom = RoundToInt(surface.clip.y);
        glScissor(left, bottom, std::max(0, RoundToInt(surface.clip.Right()) - left),
                  std::max(0, RoundToInt(surface.clip.Top()) - bottom));
    }

    // An upload binds textures itself, so the binding comes after it.
    const GLuint texture = surface.texture != nullptr ? Upload(*surface.texture) : white.texture;
    glBindTexture(GL_TEXTURE_2D, texture);
    glUseProgram(programs[program]);
    // Uniforms go to the program in use, so that is chosen first. GL_TRUE turns the matrix round:
    // Matrix holds it row by row, OpenGL column by column.
    glUniformMatrix4fv(glGetUniformLocation(programs[program], "to_clip_space"), 1, GL_TRUE, &to_clip_space.m[0][0]);
}

// Sends the whole list once and draws each batch as a range of its indices. New buffer data each
// time lets the driver go on with older draws instead of waiting for them. Only a list with a
// camera is tested against the depth.
void GraphicsDevice::Draw(DrawList& list, const Matrix& to_clip_space) {
    if (list.IsEmpty()) {
        return;
    }
    list.Finish();
    const auto size_of = [](const auto& data) { return static_cast<GLsizeiptr>(data.size() * sizeof(data[0])); };
    glBufferData(GL_ARRAY_BUFFER, size_of(list.vertices()), list.vertices().data(), GL_STREAM_DRAW);
    glBufferData(GL_ELEMENT_ARRAY_BUFFER, size_of(list.indices()), list.indices().data(), GL_STREAM_DRAW);
    for (const DrawList::Batch& batch : list.batches()) {
        state_->Apply(batch.surface, list.camera() != nullptr, to_clip_space);
        // The last argument is an offset in bytes into the bound index buffer: first = 6 gives 24.
        glDrawElements(GL_TRIANGLES, static_cast<GLsizei>(batch.count), GL_UNSIGNED_INT,
                       reinterpret_cast<const void*>(std::size_t{batch.first} * sizeof(unsigned)));
    }
}

// Gives the current target as an image with the top row first; colours stay multiplied by their
// alpha. Settling comes first, or the latest drawing would be missing when there are several
// samples a pixel. Only the reading side is bound anew, so drawing can go on.
Image GraphicsDevice::Read() {
    const DeviceTexture& target = *state_->target;
    Image image(target.width, target.height);
    target.Settle();
    glBindFramebuffer(GL_READ_FRAMEBUFFER, target.framebuffer);
    glReadPixels(0, 0, image.width, image.height, GL_RGBA, GL_UNSIGNED_BYTE, image.pixels.data());
    const std::ptrdiff_t row_size = std::ptrdiff_t{image.width} * 4;
    for (int row = 0; row < image.height / 2; ++row) {  // the bottom row came first
        const auto low = image.pixels.begin() + row_size * row;
        std::swap_ranges(low, low + row_size, image.pixels.end() - row_size * (row + 1));
    }
    return image;
}

// Shows the screen's buffer, whatever the current target is, stretched to the window's size in
// real pixels and smoothed only when the sizes differ. Afterwards the window itself is bound for
// drawing, so Begin() has to come before anything more is drawn.
void GraphicsDevice::Show() {
    state_->screen.Settle();
    int width = 0;
    int height = 0;
    SDL_GL_GetDrawableSize(state_->window, &width, &height);
    glDisable(GL_SCISSOR_TEST);
    glBindFramebuffer(GL_READ_FRAMEBUFFER, state_->screen.framebuffer);
    glBindFramebuffer(GL_DRAW_FRAMEBUFFER, 0);
    const bool is_same_size = width == state_->screen.width && height == state_->screen.height;
    glBlitFramebuffer(0, 0, state_->screen.width, state_->screen.height, 0, 0, width, height, GL_COLOR_BUFFER_BIT,
                      is_same_size ? GL_NEAREST : GL_LINEAR);
    SDL_GL_SwapWindow(state_->window);
}

}  // namespace engine
