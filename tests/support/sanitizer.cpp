// Part of every program of the `sanitize` preset: leaks inside the graphics drivers are none of ours. Nor are the
// caches of fontconfig, which finds the font for the digits in drawings: it keeps them by offsets, so they look lost.

extern "C" {

const char* __lsan_default_suppressions() {
    return "leak:_dri.so\nleak:libLLVM\nleak:libEGL\nleak:libGL\nleak:libgallium\nleak:libfontconfig\n";
}

// A driver that stays loaded can be named in that list.
int dlclose(void*) {
    return 0;
}
}
